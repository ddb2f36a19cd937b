import { observer } from 'mobx-react-lite';
import { StatusField } from '@/cells/StatusField';
import { statusOf } from '@/fields/readValue';
import { Modal } from '@/model/records/Modal';
import { RecordPlaceholder } from '@/ui/records/RecordPlaceholder';
import { useRecordForm } from '../form/RecordFormContext';
import type { FieldControlProps } from './FieldControlProps';
import { ValueWithArrow } from './parts/controlPieces';
import { ModalFieldWrapper } from './parts/ModalFieldWrapper';

export const StatusFieldControl = observer(function StatusFieldControl(props: FieldControlProps) {
  const { field, editable = true } = props;
  const value = useRecordForm().getValue(field.slug);
  return (
    <ModalFieldWrapper {...props} modalType={Modal.statusEditor} testID="status-field">
      {statusOf(value) ? (
        <StatusField isLarge enabled={false} fieldValue={value} params={field.params} />
      ) : (
        <ValueWithArrow hasArrow={editable}>
          <RecordPlaceholder />
        </ValueWithArrow>
      )}
    </ModalFieldWrapper>
  );
});
