import { observer } from 'mobx-react-lite';
import { StatusField } from '@/cells/StatusField';
import { textMember } from '@/fields/readValue';
import { Modal } from '@/model/Modal';
import { useRecordForm } from '../form/RecordFormContext';
import { RecordPlaceholder, ValueWithArrow } from './controlPieces';
import type { FieldControlProps } from './FieldControlProps';
import { FieldWrapper } from './FieldWrapper';
import { useFieldControl } from './useFieldControl';

export const StatusFieldControl = observer(function StatusFieldControl({
  field,
  editable = true,
  recordId = '',
}: FieldControlProps) {
  const value = useRecordForm().getValue(field.slug);
  const { showFieldEditor } = useFieldControl(field, recordId, Modal.statusEditor);
  return (
    <FieldWrapper field={field} testID="status-field" disabled={!editable} onPress={showFieldEditor}>
      {textMember(value, 'value') ? (
        <StatusField isLarge enabled={false} fieldValue={value} params={field.params} />
      ) : (
        <ValueWithArrow hasArrow={editable}>
          <RecordPlaceholder />
        </ValueWithArrow>
      )}
    </FieldWrapper>
  );
});
