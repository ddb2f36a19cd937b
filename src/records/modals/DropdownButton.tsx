import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { Touchable } from '@/ui/buttons/Touchable';
import { ArrowDownSmallIcon } from '@/ui/icons/icons';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont } from '@/ui/theme/typography';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';

type Props = { label: string; value: string; placeholder: string; testID: string; onPress: () => void };

const useStyles = makeStyles(({ colors }) => ({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 44,
    paddingHorizontal: 12,
    gap: 12,
    borderRadius: 8,
    backgroundColor: colors.container.fieldBackground,
  },
  text: { flex: 1 },
  placeholder: { color: colors.texts.labelGray },
}));

/** Shows the selection, and opens the list of options. */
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
    <Touchable
      testID={testID}
      accessibilityLabel={`${label}: ${value || placeholder}`}
      onPress={onPress}
      style={styles.button}
    >
      <View style={styles.text}>
        <MediumFont numberOfLines={1} style={!value && styles.placeholder}>
          {value || placeholder}
        </MediumFont>
      </View>
      <ArrowDownSmallIcon fill={adaptiveSolutionColor} />
    </Touchable>
  );
});
