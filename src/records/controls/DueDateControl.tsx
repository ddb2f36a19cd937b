/*
 * Shows a due date through the same cell component that gets the record's id and application, and
 * leaves editing to the due date modal. Without a date, only the placeholder is rendered.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';
import { DueDateField } from '@/cells/DueDateField';
import { readDateRange } from '@/fields/dates/dateRanges';
import { Modal } from '@/model/records/Modal';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { RecordPlaceholder } from '@/ui/records/RecordPlaceholder';
import { useRecordForm } from '../form/RecordFormContext';
import type { FieldControlProps } from './FieldControlProps';
import { ValueWithArrow } from './parts/controlPieces';
import { ModalFieldWrapper } from './parts/ModalFieldWrapper';

export const DueDateControl = observer(function DueDateControl(props: FieldControlProps) {
  const { field, editable = true, recordId = '' } = props;
  // Reads the form's record directly, where the other date controls ask getValue.
  const value = useRecordForm().record[field.slug];
  const { currentApplication } = useRecordModalData();
  // One filled member of the range is enough: a due date with only an end still counts as a date,
  // whereas the date range control needs both ends.
  const hasDate = Object.values(readDateRange(value)).some(Boolean);
  return (
    <ModalFieldWrapper {...props} modalType={Modal.dueDateFieldEditor}>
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
    </ModalFieldWrapper>
  );
});
