import { observer } from 'mobx-react-lite';
import { Signature } from '@/cells/Signature';
import { textMember } from '@/fields/readValue';
import { Modal } from '@/model/Modal';
import { useRecordForm } from '../form/RecordFormContext';
import { RecordPlaceholder } from './controlPieces';
import type { FieldControlProps } from './FieldControlProps';
import { FieldWrapper } from './FieldWrapper';
import { RecordModalAddPlusButton } from './RecordModalAddPlusButton';
import { useFieldControl } from './useFieldControl';

export const SignatureFieldControl = observer(function SignatureFieldControl({
  field,
  editable = true,
  recordId = '',
  isSubItem,
}: FieldControlProps) {
  const { showFieldEditor } = useFieldControl(field, recordId, Modal.signatureEditModal);
  const value = useRecordForm().getValue(field.slug);
  const isSigned = Boolean(textMember(value, 'text') || textMember(value, 'image_base64'));
  return (
    <FieldWrapper
      field={field}
      isSubItem={isSubItem}
      testID="add-signature-arrow"
      disabled={!editable}
      onPress={showFieldEditor}
    >
      {isSigned ? (
        <Signature signature={value} bigSize />
      ) : (
        <>
          {editable ? <RecordModalAddPlusButton testID="add-signature-plus" label={field.label} /> : null}
          <RecordPlaceholder />
        </>
      )}
    </FieldWrapper>
  );
});
