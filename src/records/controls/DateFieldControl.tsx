import { observer } from 'mobx-react-lite';
import { DateField } from '@/cells/DateField';
import { textMember } from '@/fields/readValue';
import { Modal } from '@/model/records/Modal';
import { RecordPlaceholder } from '@/ui/records/RecordPlaceholder';
import { useRecordForm } from '../form/RecordFormContext';
import type { FieldControlProps } from './FieldControlProps';
import { ValueWithArrow } from './parts/controlPieces';
import { ModalFieldWrapper } from './parts/ModalFieldWrapper';

export const DateFieldControl = observer(function DateFieldControl(props: FieldControlProps) {
  const { field, editable = true } = props;
  const value = useRecordForm().getValue(field.slug);
  return (
    <ModalFieldWrapper {...props} modalType={Modal.dateFieldEditor} testID="date-field-control">
      <ValueWithArrow hasArrow={editable}>
        {textMember(value, 'date') ? (
          <DateField isEditing fieldValue={value} params={field.params} />
        ) : (
          <RecordPlaceholder />
        )}
      </ValueWithArrow>
    </ModalFieldWrapper>
  );
});
