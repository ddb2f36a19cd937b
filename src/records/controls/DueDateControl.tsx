import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { DueDateField } from '@/cells/DueDateField';
import { memberOf, textMember } from '@/fields/readValue';
import { Modal } from '@/model/Modal';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { useRecordForm } from '../form/RecordFormContext';
import { RecordPlaceholder, ValueWithArrow } from './controlPieces';
import type { FieldControlProps } from './FieldControlProps';
import { FieldWrapper } from './FieldWrapper';
import { useFieldControl } from './useFieldControl';

export const DueDateControl = observer(function DueDateControl({
  field,
  editable = true,
  recordId = '',
  isSubItem,
}: FieldControlProps) {
  const value = useRecordForm().getValue(field.slug);
  const { currentApplication } = useRecordModalData();
  const { showFieldEditor } = useFieldControl(field, recordId, Modal.dueDateFieldEditor);
  const hasDate = ['from_date', 'to_date'].some((end) => textMember(memberOf(value, end), 'date'));
  return (
    <FieldWrapper field={field} isSubItem={isSubItem} disabled={!editable} onPress={showFieldEditor}>
      <View testID="record-due-date">
        <ValueWithArrow hasArrow={editable}>
          {hasDate ? (
            <DueDateField
              isEditing
              slug={field.slug}
              recordId={recordId}
              fieldValue={value}
              params={field.params}
              application={currentApplication}
            />
          ) : (
            <RecordPlaceholder />
          )}
        </ValueWithArrow>
      </View>
    </FieldWrapper>
  );
});
