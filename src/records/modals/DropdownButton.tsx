import { observer } from 'mobx-react-lite';
import { Dropdown } from '@/ui/inputs/Dropdown';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont } from '@/ui/theme/typography';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';

type Props = { label: string; value: string; placeholder: string; testID: string; onPress: () => void };

const useStyles = makeStyles(({ colors }) => ({ placeholder: { color: colors.texts.labelGray } }));

/** A text that is chosen from a list, or its placeholder. */
export const DropdownButton = observer(function DropdownButton({
  label,
  value,
  placeholder,
  testID,
  onPress,
}: Props) {
  const styles = useStyles();
  const { adaptiveSolutionColor } = useAdaptiveSolutionColor();
  return (
    <Dropdown
      testID={testID}
      accessibilityLabel={`${label}: ${value || placeholder}`}
      arrowColor={adaptiveSolutionColor}
      onPress={onPress}
    >
      <MediumFont numberOfLines={1} style={!value && styles.placeholder}>
        {value || placeholder}
      </MediumFont>
    </Dropdown>
  );
});
