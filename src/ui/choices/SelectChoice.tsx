import { memo, type RefObject, useState } from 'react';
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Colors } from '@/model/colors/Colors';
import type { ChoiceModel } from '@/model/fields/ChoiceModel';
import { keepFocus } from '../buttons/keepFocus';
import { Touchable } from '../buttons/Touchable';
import { CloseIcon } from '../icons/icons';
import { FocusFrame } from '../inputs/FocusFrame';
import { FramedInput } from '../inputs/FramedInput';
import { useAutoFocus } from '../inputs/useAutoFocus';
import { RoundBox } from '../lists/RoundBox';
import { getTextColorOn, textShouldBeDarker, withAlpha } from '../theme/colors';
import { makeStyles } from '../theme/makeStyles';
import { readableColor } from '../theme/readableColor';
import { useTheme } from '../theme/useTheme';
import { ChoiceHandle } from './ChoiceHandle';
import { SelectChoicePicker } from './SelectChoicePicker';

export interface ChoiceActions {
  rename: (choice: ChoiceModel, label: string) => void;
  remove: (choice: ChoiceModel) => void;
  /** Opens the colours or icons. */
  changeLook?: (choice: ChoiceModel) => void;
  /** Called when the label loses the focus. */
  leave?: (choice: ChoiceModel) => void;
  toggleComplete?: (choice: ChoiceModel) => void;
  /** Called when the label is finished with the return key. */
  submit?: (choice: ChoiceModel) => void;
}

type Props = {
  choice: ChoiceModel;
  displayFormat?: string | null;
  canRemove: boolean;
  /** When the row is first shown. */
  hasAutoFocus?: boolean;
  /** Takes the focus without a delay: its label may be typed already. */
  isAddedByEnter?: boolean;
  /** Shows the label on a pill in the choice's colour. */
  hasPill?: boolean;
  /** Shows whether a status counts as completed, in place of the handle. */
  showsComplete?: boolean;
  /** Shows the label only, without a colour or icon. */
  isPlain?: boolean;
  /** The label cannot be changed. */
  isFixed?: boolean;
  maxLength?: number;
  /** A ref, so that typing in one row does not re-render the others. */
  actions: RefObject<ChoiceActions>;
};

const useStyles = makeStyles(() => ({
  row: { marginBottom: 12 },
  picker: { marginRight: 12 },
  remove: { marginLeft: 12 },
  mark: { marginRight: 12 },
  pill: { flex: 1, minHeight: 32, paddingHorizontal: 10, borderRadius: 4 },
}));

/** One choice of a select or status field: its look, its label, and a button that removes it. */
export const SelectChoice = memo(function SelectChoice({
  choice,
  displayFormat,
  canRemove,
  hasAutoFocus = false,
  isAddedByEnter = false,
  hasPill = false,
  showsComplete = false,
  isPlain = false,
  isFixed = false,
  maxLength,
  actions,
}: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  const { currentTheme: theme } = useTheme();
  const { colors, isLightTheme } = theme;
  const color = choice.value_color || Colors.dOrange;
  const textColor = getTextColorOn(color);
  const [startsFocused] = useState(hasAutoFocus);
  const input = useAutoFocus(startsFocused);
  const [isFocused, setIsFocused] = useState(false);
  return (
    <View testID="select-choice" style={styles.row}>
      <FocusFrame isFocused={isFocused}>
        {showsComplete ? (
          <Touchable
            testID="status-radio-button"
            accessibilityRole="checkbox"
            accessibilityLabel={`${t('field-types.status.settings.manage-list.help-title')}: ${choice.label}`}
            aria-checked={Boolean(choice.is_complete)}
            hitSlop={10}
            onPress={() => actions.current.toggleComplete?.(choice)}
            style={styles.mark}
          >
            <RoundBox
              selected={Boolean(choice.is_complete)}
              // A pale mark would look as if there were none.
              color={textShouldBeDarker(color) ? readableColor(color, theme) : color}
            />
          </Touchable>
        ) : (
          <ChoiceHandle label={choice.label} />
        )}
        {isPlain ? null : (
          <View {...keepFocus} style={styles.picker}>
            <SelectChoicePicker
              displayFormat={displayFormat}
              choice={choice}
              accessibilityLabel={`${t('appearance.title')}: ${choice.label}`}
              handlePickerPress={() => actions.current.changeLook?.(choice)}
            />
          </View>
        )}
        <FramedInput
          ref={input}
          autoFocus={isAddedByEnter}
          testID="choice-label"
          accessibilityLabel={t('single-select.create.enter-value')}
          placeholder={t('single-select.create.enter-value')}
          maxLength={maxLength}
          editable={!isFixed}
          value={choice.label}
          onChangeText={(label) => actions.current.rename(choice, label)}
          onSubmitEditing={() => actions.current.submit?.(choice)}
          onFocus={() => setIsFocused(true)}
          onBlur={() => {
            setIsFocused(false);
            actions.current.leave?.(choice);
          }}
          {...(hasPill && {
            placeholderTextColor: withAlpha(textColor, 0.7),
            style: [styles.pill, { backgroundColor: color, color: textColor }],
          })}
        />
        {canRemove ? (
          <View {...keepFocus} style={styles.remove}>
            <Touchable
              testID="remove-choice"
              accessibilityLabel={t('accessibility.remove-item', { name: choice.label })}
              hitSlop={15}
              onPress={() => actions.current.remove(choice)}
            >
              <CloseIcon size={14} fill={withAlpha(colors.buttons.close, isLightTheme ? 1 : 0.5)} />
            </Touchable>
          </View>
        ) : null}
      </FocusFrame>
    </View>
  );
});
