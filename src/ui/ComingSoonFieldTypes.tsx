import { observer } from 'mobx-react-lite';
import { Modal } from '@/model/Modal';
import { useStores } from '@/stores/useStores';
import { ComingSoonSheet } from './ComingSoonSheet';

/** Answers to the press on "Add new field" until there is a list of field types. */
export const ComingSoonFieldTypes = observer(function ComingSoonFieldTypes() {
  const { fieldStore } = useStores();
  return (
    <ComingSoonSheet
      isVisible={fieldStore.currentModal === Modal.fieldTypes}
      setIsVisible={(isVisible) => isVisible || fieldStore.closeModal()}
    />
  );
});
