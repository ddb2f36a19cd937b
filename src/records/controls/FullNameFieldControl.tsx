import { observer } from 'mobx-react-lite';
import { getFullName } from '@/fields/configs/FullNameFieldConfig';
import { Modal } from '@/model/Modal';
import { useRecordForm } from '../form/RecordFormContext';
import { ValueWithArrow } from './controlPieces';
import type { FieldControlProps } from './FieldControlProps';
import { ModalFieldWrapper } from './ModalFieldWrapper';
import { TextFieldsDisplay } from './textDisplays';

export const FullNameFieldControl = observer(function FullNameFieldControl(props: FieldControlProps) {
  const { field, editable = true } = props;
  const name = getFullName(field.params, useRecordForm().getValue(field.slug));
  return (
    <ModalFieldWrapper {...props} modalType={Modal.fullNameFieldModal} testID="record-full-name">
      <ValueWithArrow hasArrow={editable && !name}>
        <TextFieldsDisplay value={name} />
      </ValueWithArrow>
    </ModalFieldWrapper>
  );
});
