/*
 * Draws the small square button that shows the current look of a choice and asks the caller to
 * open its editor. The display format decides between two forms: with icons, the colour of the
 * choice paints the icon on a neutral box; without, it fills the box behind an arrow.
 */
import { Colors } from '@/model/colors/Colors';
import type { ChoiceModel } from '@/model/fields/ChoiceModel';
import { Touchable } from '../buttons/Touchable';
import { AngleDownIcon, DropdownIcon } from '../icons/icons';
import { SelectIcon } from '../icons/SelectIcon';
import { getTextColorOn } from '../theme/colors';
import { makeStyles } from '../theme/makeStyles';
import { useTheme } from '../theme/useTheme';
import { SelectDisplayFormat, SelectIconType } from './selectVocabulary';

type Props = {
  displayFormat?: string | null;
  choice: ChoiceModel;
  handlePickerPress: () => void;
  accessibilityLabel?: string;
};

const useStyles = makeStyles(({ colors }) => ({
  box: { width: 28, height: 28, alignItems: 'center', justifyContent: 'center', borderRadius: 8 },
  icon: { backgroundColor: colors.container.fieldTag },
}));

/** The button that changes a choice's icon, or its colour where the format has no icons. */
export function SelectChoicePicker({ displayFormat, choice, handlePickerPress, accessibilityLabel }: Props) {
  const styles = useStyles();
  const { colors } = useTheme().currentTheme;
  // A missing colour is replaced here once, so that the box, the arrow on it and the icon all
  // start from the same value.
  const color = choice.value_color || Colors.custom1;
  // Any other format, null and undefined included, gives the colour form. In the icon form, a
  // choice without an icon gets an arrow, so that the button does not look like an empty box.
  const hasIcon = displayFormat === SelectDisplayFormat.textIcon;
  return (
    <Touchable
      accessibilityLabel={accessibilityLabel}
      hitSlop={8}
      onPress={handlePickerPress}
      style={[styles.box, hasIcon ? styles.icon : { backgroundColor: color }]}
    >
      {!hasIcon ? (
        <DropdownIcon size={10} fill={getTextColorOn(color)} />
      ) : choice.value_icon ? (
        <SelectIcon
          isEmoji={choice.icon_type === SelectIconType.emoji}
          icon={choice.value_icon}
          fill={color}
        />
      ) : (
        <AngleDownIcon fill={colors.icon.regentGray} />
      )}
    </Touchable>
  );
}
