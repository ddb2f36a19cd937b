/*
 * Edits a percentage through a number input and a slider that share one text draft. Both show what
 * is derived from that text, or from the stored value while nothing has been entered, so moving
 * one moves the other. "Done" and the keyboard's submit run the same finish, which shows a
 * message, saves the number or just closes.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { View } from 'react-native';
import { getProgressIndicatorColor, getProgressVariantByIndex } from '@/cells/parts/progressSizes';
import { Slider } from '@/cells/parts/Slider';
import { useTranslation } from '@/i18n/useTranslation';
import { Modal } from '@/model/records/Modal';
import { useDraft } from '@/ui/hooks/useDraft';
import { HighlightedInput } from '@/ui/inputs/HighlightedInput';
import { makeStyles } from '@/ui/theme/makeStyles';
import { MediumFont } from '@/ui/theme/typography';
import { isEmptyValue } from '@/utils/isEmptyValue';
import { EditMessage } from './EditMessage';
import { EditSheet } from './EditSheet';
import { EditSheetHeader } from './EditSheetHeader';
import { getPercentText, transform } from './percentComplete';
import { useEditModal } from './useEditModal';
import { useModalStyles } from './useModalStyles';

const useStyles = makeStyles(({ colors }) => ({
  sign: { marginLeft: 8, fontWeight: '400', color: colors.texts.labelGray },
}));

export function EditPercentCompleteModal() {
  return (
    <EditSheet name={Modal.percentCompleteEditor} testID="percent-complete-field-edit-modal" isSafeTopInset>
      <PercentEditor />
    </EditSheet>
  );
}

const PercentEditor = observer(function PercentEditor() {
  const modalStyles = useModalStyles();
  const styles = useStyles();
  const { t } = useTranslation();
  const { field, value, choose, close } = useEditModal();
  // The field's params decide whether an empty value is refused and how the slider looks.
  const { required, display_format: format, color, gradient_color: gradient } = field.params;
  /** Undefined until the member enters a value. */
  const [text, setText] = useDraft<string | undefined>(field.slug, () => undefined);
  const [message, setMessage] = useState('');
  // Only undefined falls back to the stored value. A cleared input is an empty string, which stays
  // as it is, so the old number does not jump back while the member retypes it.
  const shownText = text ?? transform.input(value);

  // The order of the checks matters. Text that gives no number is refused first, so choose never
  // receives null. An entered number is then saved, even if it equals the stored one. Without any
  // entry nothing is written: a required field that is still empty gets a message, and otherwise
  // the sheet closes.
  const finish = () => {
    const number = transform.output(shownText);
    if (number === null) setMessage(t('validation-errors.not-number'));
    else if (text !== undefined) choose(number);
    else if (required && isEmptyValue(value))
      setMessage(t('validation-errors.required-field', { $fieldName: field.label }));
    else close();
  };
  // Shared by input and slider. The message belongs to the last attempt to finish, so it goes as
  // soon as the entry changes.
  const change = (changed: string) => {
    setText(changed);
    setMessage('');
  };
  return (
    <>
      <EditSheetHeader title={field.label} onDone={finish} />
      <View style={modalStyles.body}>
        <HighlightedInput
          testID="percent-complete-number"
          accessibilityLabel={field.label}
          value={shownText}
          onChangeText={(typed) => change(getPercentText(typed))}
          onSubmitEditing={finish}
          inputMode="decimal"
          placeholder="0"
          selectTextOnFocus
          rightChildren={<MediumFont style={styles.sign}>%</MediumFont>}
        />
        <EditMessage>{message}</EditMessage>
        <Slider
          testID="percent-complete-slider"
          accessibilityLabel={field.label}
          value={transform.output(shownText) ?? 0}
          onValueChange={(percent) => change(String(percent))}
          color={getProgressIndicatorColor(color, gradient)}
          variant={getProgressVariantByIndex(format)}
        />
      </View>
    </>
  );
});
