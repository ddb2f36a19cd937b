import { observer } from 'mobx-react-lite';
import { plainText } from '@/fields/readValue';
import { useTranslation } from '@/i18n/useTranslation';
import { Modal } from '@/model/Modal';
import { useRecordForm } from '../form/RecordFormContext';
import type { FieldControlProps } from './FieldControlProps';
import { FieldWrapper } from './FieldWrapper';
import { TextDisplay } from './textDisplays';
import { useFieldControl } from './useFieldControl';

export const TextAreaFieldControl = observer(function TextAreaFieldControl({
  field,
  editable = true,
  recordId = '',
  isSubItem,
}: FieldControlProps) {
  const { t } = useTranslation();
  const value = plainText(useRecordForm().getValue(field.slug));
  const { showFieldEditor } = useFieldControl(field, recordId, Modal.editTextArea);
  return (
    <FieldWrapper field={field} isSubItem={isSubItem} disabled={!editable} onPress={showFieldEditor}>
      <TextDisplay testID="control-text-area" value={value} placeholder={t('record.placeholders.text')} />
    </FieldWrapper>
  );
});
