/*
 * Edits a numeric value as text, with its unit as a suffix for percentages and currencies. The
 * stored value is formatted and opened as draft text, typed changes pass through changeNumberText,
 * and `finish` reads the text back using the field's settings. It then closes, shows a message or
 * saves.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { View } from 'react-native';
import { useCurrencies } from '@/cells/parts/useCurrencies';
import { getNumberSettings } from '@/fields/getNumberSettings';
import { changeNumberText, openNumberText, readNumberText } from '@/fields/numberText';
import { plainText } from '@/fields/readValue';
import { useTranslation } from '@/i18n/useTranslation';
import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import { getSetting } from '@/model/fields/missingSettings';
import { Modal } from '@/model/records/Modal';
import { useDraft } from '@/ui/hooks/useDraft';
import { Input } from '../controls/parts/Input';
import { EditMessage } from './EditMessage';
import { EditSheet } from './EditSheet';
import { EditSheetHeader } from './EditSheetHeader';
import { formatNumericField } from './numericValues';
import { useEditModal } from './useEditModal';
import { useModalStyles } from './useModalStyles';

/** Edits numbers, amounts and percentages. */
export function NumericFieldsEditModal() {
  return (
    <EditSheet name={Modal.currencyFieldEditModal}>
      <NumericEditor />
    </EditSheet>
  );
}

/**
 * The currency hook runs before the type is looked at, because hooks must be called in the same
 * order on every render; other field types ignore its result. A currency with sign $ and code USD
 * gives "$ - USD", and one that is not available gives no suffix.
 */
function useUnit({ field_type: type, params }: FieldModel): string | undefined {
  const currency = useCurrencies(getSetting('currencyfield', params, 'currency'));
  if (type === FieldType.percentfield) return '%';
  return type === FieldType.currencyfield && currency ? `${currency.sign} - ${currency.code}` : undefined;
}

const NumericEditor = observer(function NumericEditor() {
  const styles = useModalStyles();
  const { t } = useTranslation();
  const { field, value, done, close } = useEditModal();
  const [draft, setDraft, first] = useDraft(
    field.slug,
    () => openNumberText(plainText(formatNumericField(value))),
    (number, opened) => number.text !== opened.text,
  );
  // Set only by `finish` and cleared by the next change, so a half-typed number is not reported
  // while typing.
  const [isUnreadable, setIsUnreadable] = useState(false);
  // Unchanged text closes before its readability matters, so a stored value that cannot be read
  // does not hold the member in the sheet. An opened 12.00 retyped as 12 counts as a change and is
  // saved. An emptied input reads as null and is saved as ''.
  const finish = () => {
    const number = readNumberText(draft, getNumberSettings(field));
    // Compare the texts, because the stored value may be formatted differently, such as 12.00.
    if (draft.text === first.text) close();
    else if (number === undefined) setIsUnreadable(true);
    else done(number ?? '');
  };
  return (
    <>
      <EditSheetHeader title={field.label} onDone={finish} />
      <View style={styles.body}>
        <Input
          testID="currency-default-input"
          accessibilityLabel={field.label}
          value={draft.text}
          onChangeText={(changed) => {
            setDraft(changeNumberText(draft, changed));
            setIsUnreadable(false);
          }}
          onSubmitEditing={finish}
          decimalParams={{ allowNegative: field.params.allow_negative }}
          placeholder={t('field-types.number.errors.invalidNumber')}
          suffix={useUnit(field)}
        />
        <EditMessage>{isUnreadable ? t('validation-errors.not-number') : ''}</EditMessage>
      </View>
    </>
  );
});
