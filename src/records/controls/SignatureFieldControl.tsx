import { observer } from 'mobx-react-lite';
import { Signature } from '@/cells/parts/Signature';
import { textMember } from '@/fields/readValue';
import { Modal } from '@/model/records/Modal';
import { RecordPlaceholder } from '@/ui/records/RecordPlaceholder';
import { useRecordForm } from '../form/RecordFormContext';
import type { FieldControlProps } from './FieldControlProps';
import { ModalFieldWrapper } from './parts/ModalFieldWrapper';
import { RecordModalAddPlusButton } from './parts/RecordModalAddPlusButton';

export const SignatureFieldControl = observer(function SignatureFieldControl(props: FieldControlProps) {
  const { field, editable = true } = props;
  const value = useRecordForm().getValue(field.slug);
  const isSigned = Boolean(textMember(value, 'text') || textMember(value, 'image_base64'));
  return (
    <ModalFieldWrapper {...props} modalType={Modal.signatureEditModal} testID="add-signature-arrow">
      {isSigned ? (
        <Signature signature={value} bigSize />
      ) : (
        <>
          {editable ? <RecordModalAddPlusButton label={field.label} /> : null}
          <RecordPlaceholder />
        </>
      )}
    </ModalFieldWrapper>
  );
});
