import { observer } from 'mobx-react-lite';
import { Modal } from '@/model/records/Modal';
import { useStores } from '@/stores/useStores';
import { ComingSoonSheet } from '../sheets/ComingSoonSheet';

// Shown by a press on a column's title or on the button for a new column, until fields can be edited.

export const ComingFieldsAction = observer(function ComingFieldsAction() {
  const { fieldEditorModal, closeFieldEditorModal } = useStores().fieldEditorModalStore;
  return (
    <ComingSoonSheet
      isVisible={fieldEditorModal === Modal.fieldsAction}
      setIsVisible={closeFieldEditorModal}
    />
  );
});

export const ComingFieldTypes = observer(function ComingFieldTypes() {
  const { currentModal, closeModal } = useStores().fieldStore;
  return <ComingSoonSheet isVisible={currentModal === Modal.fieldTypes} setIsVisible={closeModal} />;
});
