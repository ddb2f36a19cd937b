/*
 * Edits a number with a text input and a slider that share one draft. The draft holds text, so a
 * half-typed number can stay in the input. Each render reads it into a number for the range checks
 * and the slider position, and moving the slider turns its position back into text. The done
 * button and the keyboard's submit run the same `finish`, which saves, closes or keeps the sheet
 * open.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { View } from 'react-native';
import { getProgressVariantByIndex } from '@/cells/parts/progressSizes';
import { Slider } from '@/cells/parts/Slider';
import { getNumberSettings } from '@/fields/getNumberSettings';
import { changeNumberText, type NumberText, openNumberText, readNumberText } from '@/fields/numberText';
import { plainText } from '@/fields/readValue';
import { useTranslation } from '@/i18n/useTranslation';
import { getSetting } from '@/model/fields/missingSettings';
import { Modal } from '@/model/records/Modal';
import { useDraft } from '@/ui/hooks/useDraft';
import { HighlightedInput } from '@/ui/inputs/HighlightedInput';
import { signedKeyboard } from '@/ui/inputs/signedKeyboard';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { EditMessage } from './EditMessage';
import { EditSheet } from './EditSheet';
import { EditSheetHeader } from './EditSheetHeader';
import { normalizeSliderValue } from './numericValues';
import { useEditModal } from './useEditModal';
import { useModalStyles } from './useModalStyles';

export function NumberSliderEditModal() {
  return (
    <EditSheet name={Modal.numberSliderEditModal} testID="number-slider-field-edit-modal" isSafeTopInset>
      <SliderEditor />
    </EditSheet>
  );
}

const SliderEditor = observer(function SliderEditor() {
  const styles = useModalStyles();
  const { t } = useTranslation();
  const { adaptiveSolutionColor } = useAdaptiveSolutionColor();
  const { field, value, done, close } = useEditModal();
  // Only the text decides whether the draft differs from the opened number, the same test that
  // `finish` makes.
  const [draft, setDraft, first] = useDraft(
    field.slug,
    () => openNumberText(plainText(value)),
    (number, opened) => number.text !== opened.text,
  );
  const [message, setMessage] = useState('');

  const { required, color, display_format: format } = field.params;
  const min = getSetting('numbersliderfield', field.params, 'min_value');
  const max = getSetting('numbersliderfield', field.params, 'max_value');
  const read = readNumberText(draft, getNumberSettings(field));
  // Here `read` is null for an empty input and undefined for an unreadable one. Both become NaN,
  // which is neither above max nor below min. Without the fallback, Number(null) would be 0, and
  // an empty input would count as too small when min is 1.
  const number = Number(read ?? Number.NaN);
  const isTooLarge = number > max;
  const isTooSmall = number < min;
  // If the range is now 0 to 50 and the stored number is 80, pressing done on the untouched 80
  // closes the sheet, but a typed 70 is refused while its range message stays on screen. The
  // required check comes before the unchanged one, so an empty required field is refused even if
  // it was opened empty. Clearing an optional field saves ''.
  const finish = () => {
    const isUnchanged = draft.text === first.text;
    // The range may have been narrowed since.
    if ((isTooLarge || isTooSmall) && !isUnchanged) return;
    if (required && read === null)
      setMessage(t('validation-errors.required-field', { $fieldName: field.label }));
    else if (isUnchanged) close();
    else if (read === undefined) setMessage(t('validation-errors.not-number'));
    else done(read === null ? '' : number);
  };
  // Typing and sliding both come through here, so a message left by `finish` goes away at the next
  // change. The range messages are worked out from the draft instead and last as long as the
  // number is out of range.
  const change = (changed: NumberText) => {
    setDraft(changed);
    setMessage('');
  };

  return (
    <>
      <EditSheetHeader title={field.label} onDone={finish} />
      <View style={styles.body}>
        <HighlightedInput
          testID="number-slider-input"
          accessibilityLabel={field.label}
          value={draft.text}
          onChangeText={(text) => change(changeNumberText(draft, text))}
          onSubmitEditing={finish}
          keyboardType={signedKeyboard}
        />
        <EditMessage>
          {isTooLarge
            ? t('validation-errors.max-length', { $maxLength: max })
            : isTooSmall
              ? t('validation-errors.min-length', { $minLength: min })
              : message}
        </EditMessage>
        <Slider
          testID="number-slider"
          accessibilityLabel={field.label}
          value={normalizeSliderValue(number, min, max) ?? min}
          onValueChange={(position) => change(openNumberText(String(position)))}
          minValue={min}
          maxValue={max}
          step={getSetting('numbersliderfield', field.params, 'value_increment')}
          color={color || adaptiveSolutionColor}
          variant={getProgressVariantByIndex(format)}
        />
      </View>
    </>
  );
});
