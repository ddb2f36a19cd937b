import { titleCase } from '@/i18n/writing';
import { AddIcon } from '../icons/icons';
import { makeStyles } from '../theme/makeStyles';
import { readableColor } from '../theme/readableColor';
import { MediumFont } from '../theme/typography';
import { useTheme } from '../theme/useTheme';
import { Touchable } from './Touchable';

type Props = {
  title: string;
  onPress?: () => void;
  disabled?: boolean;
  color?: string;
  iconColor?: string;
};

const useStyles = makeStyles(({ colors }) => ({
  row: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', minHeight: 32 },
  title: { flexShrink: 1, marginLeft: 8, color: colors.texts.labelGray },
}));

/** The text button under a list of rows that adds one more. */
export function AddItemButton({ title, onPress, disabled, color, iconColor }: Props) {
  const styles = useStyles();
  const { currentTheme } = useTheme();
  const textColor = color && readableColor(color, currentTheme);
  return (
    <Touchable
      testID={`${title}.add-button`}
      disabled={disabled}
      hitSlop={8}
      onPress={onPress ?? (() => undefined)}
      style={styles.row}
    >
      <AddIcon size={12} fill={iconColor || textColor || currentTheme.colors.icon.regentGray} />
      <MediumFont style={[styles.title, textColor ? { color: textColor } : null]}>
        {titleCase(title)}
      </MediumFont>
    </Touchable>
  );
}
