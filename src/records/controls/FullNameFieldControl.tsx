/*
 * Joins the parts of a name into one text and leaves editing to the name modal.
 */
import { observer } from 'mobx-react-lite';
import { getFullName } from '@/fields/configs/FullNameFieldConfig';
import { Modal } from '@/model/records/Modal';
import { useRecordForm } from '../form/RecordFormContext';
import type { FieldControlProps } from './FieldControlProps';
import { ValueWithArrow } from './parts/controlPieces';
import { ModalFieldWrapper } from './parts/ModalFieldWrapper';
import { TextFieldsDisplay } from './parts/textDisplays';

export const FullNameFieldControl = observer(function FullNameFieldControl(props: FieldControlProps) {
  const { field, editable = true } = props;
  // The field's settings take part in building the name, so the same value can read differently in
  // two fields.
  const name = getFullName(field.params, useRecordForm().getValue(field.slug));
  // The arrow shows only while the name is empty; a filled name stays pressable without it.
  return (
    <ModalFieldWrapper {...props} modalType={Modal.fullNameFieldModal} testID="record-full-name">
      <ValueWithArrow hasArrow={editable && !name}>
        <TextFieldsDisplay value={name} />
      </ValueWithArrow>
    </ModalFieldWrapper>
  );
});
