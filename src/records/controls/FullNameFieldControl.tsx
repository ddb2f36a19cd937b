import { observer } from 'mobx-react-lite';
import { getFullName } from '@/fields/configs/FullNameFieldConfig';
import { Modal } from '@/model/Modal';
import { useRecordForm } from '../form/RecordFormContext';
import { ValueWithArrow } from './controlPieces';
import type { FieldControlProps } from './FieldControlProps';
import { FieldWrapper } from './FieldWrapper';
import { TextFieldsDisplay } from './textDisplays';
import { useFieldControl } from './useFieldControl';

export const FullNameFieldControl = observer(function FullNameFieldControl({
  field,
  editable = true,
  recordId = '',
  isSubItem,
}: FieldControlProps) {
  const { showFieldEditor } = useFieldControl(field, recordId, Modal.fullNameFieldModal);
  const name = getFullName(field.params, useRecordForm().getValue(field.slug));
  return (
    <FieldWrapper
      field={field}
      isSubItem={isSubItem}
      testID="record-full-name"
      disabled={!editable}
      onPress={showFieldEditor}
    >
      <ValueWithArrow hasArrow={editable && !name}>
        <TextFieldsDisplay value={name} />
      </ValueWithArrow>
    </FieldWrapper>
  );
});
