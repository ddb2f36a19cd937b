import { observer } from 'mobx-react-lite';
import { plainText } from '@/fields/readValue';
import { Modal } from '@/model/Modal';
import { useRecordForm } from '../form/RecordFormContext';
import type { FieldControlProps } from './FieldControlProps';
import { FieldWrapper } from './FieldWrapper';
import { TextDisplay } from './textDisplays';
import { useFieldControl } from './useFieldControl';

type Props = FieldControlProps & { placeholder?: string; shouldIgnoreNumberOfLines?: boolean };

export const TextFieldControl = observer(function TextFieldControl({
  field,
  editable = true,
  recordId = '',
  isSubItem,
  placeholder,
  shouldIgnoreNumberOfLines = false,
}: Props) {
  const form = useRecordForm();
  const { showFieldEditor } = useFieldControl(field, recordId, Modal.textFieldEditModal);
  return (
    <FieldWrapper field={field} isSubItem={isSubItem} disabled={!editable} onPress={showFieldEditor}>
      <TextDisplay
        value={plainText(form.getValue(field.slug))}
        placeholder={placeholder}
        numberOfLines={shouldIgnoreNumberOfLines ? undefined : 1}
      />
    </FieldWrapper>
  );
});
