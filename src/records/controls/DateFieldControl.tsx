import { observer } from 'mobx-react-lite';
import { DateField } from '@/cells/DateField';
import { textMember } from '@/fields/readValue';
import { Modal } from '@/model/Modal';
import { useRecordForm } from '../form/RecordFormContext';
import { RecordPlaceholder, ValueWithArrow } from './controlPieces';
import type { FieldControlProps } from './FieldControlProps';
import { FieldWrapper } from './FieldWrapper';
import { useFieldControl } from './useFieldControl';

export const DateFieldControl = observer(function DateFieldControl({
  field,
  editable = true,
  recordId = '',
  isSubItem,
}: FieldControlProps) {
  const value = useRecordForm().getValue(field.slug);
  const { showFieldEditor } = useFieldControl(field, recordId, Modal.dateFieldEditor);
  return (
    <FieldWrapper
      field={field}
      isSubItem={isSubItem}
      testID="date-field-control"
      disabled={!editable}
      onPress={showFieldEditor}
    >
      <ValueWithArrow hasArrow={editable}>
        {textMember(value, 'date') ? (
          <DateField isEditing fieldValue={value} params={field.params} />
        ) : (
          <RecordPlaceholder />
        )}
      </ValueWithArrow>
    </FieldWrapper>
  );
});
