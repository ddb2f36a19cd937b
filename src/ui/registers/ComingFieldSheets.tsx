import { observer } from 'mobx-react-lite';
import { Modal } from '@/model/records/Modal';
import { useStores } from '@/stores/useStores';
import { ComingSoonSheet } from '../sheets/ComingSoonSheet';

// Shown by a press on a column's title, until columns have a menu.

export const ComingFieldsAction = observer(function ComingFieldsAction() {
  const { fieldEditorModal, closeFieldEditorModal } = useStores().fieldEditorModalStore;
  return (
    <ComingSoonSheet
      isVisible={fieldEditorModal === Modal.fieldsAction}
      setIsVisible={closeFieldEditorModal}
    />
  );
});
