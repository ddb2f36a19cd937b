/*
 * Shows a single date and leaves editing to the date modal, which the surrounding wrapper opens.
 * The arrow appears only when the field is editable, which it is unless the caller says otherwise.
 */
import { observer } from 'mobx-react-lite';
import { DateField } from '@/cells/DateField';
import { readDateValue } from '@/fields/dates/dateValues';
import { Modal } from '@/model/records/Modal';
import { RecordPlaceholder } from '@/ui/records/RecordPlaceholder';
import { useRecordForm } from '../form/RecordFormContext';
import type { FieldControlProps } from './FieldControlProps';
import { ValueWithArrow } from './parts/controlPieces';
import { ModalFieldWrapper } from './parts/ModalFieldWrapper';

export const DateFieldControl = observer(function DateFieldControl(props: FieldControlProps) {
  const { field, editable = true } = props;
  const value = useRecordForm().getValue(field.slug);
  // The parsed date only decides between date and placeholder; DateField gets the value as the
  // form holds it.
  return (
    <ModalFieldWrapper {...props} modalType={Modal.dateFieldEditor} testID="date-field-control">
      <ValueWithArrow hasArrow={editable}>
        {readDateValue(value) ? (
          <DateField isEditing fieldValue={value} params={field.params} />
        ) : (
          <RecordPlaceholder />
        )}
      </ValueWithArrow>
    </ModalFieldWrapper>
  );
});
