import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { asList } from '@/fields/readValue';
import { Modal } from '@/model/records/Modal';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { useStores } from '@/stores/useStores';
import { pickFiles } from '@/ui/files/pickFiles';
import { useRecordForm } from '../form/RecordFormContext';

/** Adds files to a field. Renders nothing, because the system's own picker opens. */
export const FileAndImagesModal = observer(function FileAndImagesModal() {
  const { recordStore } = useStores();
  const { editModal, modalKey } = useRecordModalData();
  const form = useRecordForm();
  const isOpen = editModal.modalType === Modal.fileandimagesModal;

  useEffect(() => {
    if (!isOpen) return;
    const { slug } = editModal.field;
    const addFiles = async () => {
      const files = await pickFiles({ isMultiple: true, ids: { field: slug } });
      if (files?.length) form.setValue(slug, [...asList(form.getValue(slug)), ...files]);
      recordStore.closeRecordEditModal(modalKey);
    };
    void addFiles();
    // Only when it opens.
    // oxlint-disable-next-line react/exhaustive-deps
  }, [isOpen]);

  return null;
});
