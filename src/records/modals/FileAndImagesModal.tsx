import { isAxiosError } from 'axios';
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { FilestackService } from '@/api/FilestackService';
import { asList } from '@/fields/readValue';
import { useTranslation } from '@/i18n/useTranslation';
import { Modal } from '@/model/records/Modal';
import { Alert } from '@/platform/Alert';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { useStores } from '@/stores/useStores';
import { withBusy } from '@/stores/withBusy';
import { useRecordForm } from '../form/RecordFormContext';

/** Adds files to a field. Renders nothing, because the system's own picker opens. */
export const FileAndImagesModal = observer(function FileAndImagesModal() {
  const { t } = useTranslation();
  const { recordStore } = useStores();
  const { editModal, modalKey } = useRecordModalData();
  const form = useRecordForm();
  const isOpen = editModal.modalType === Modal.fileandimagesModal;

  useEffect(() => {
    if (!isOpen) return;
    const { slug } = editModal.field;
    const pickFiles = async () => {
      try {
        return await FilestackService.showPicker('files', true);
      } catch (error) {
        // For failed requests to the platform, the client has already shown an alert; for errors of the file
        // service, show one here.
        if (!isAxiosError(error)) {
          Alert.alert(t('progress.error-dialog-title'), t('progress.error-dialog-message'), [
            { text: t('common.ok') },
          ]);
        }
        throw error;
      }
    };
    const addFiles = async () => {
      const files = await withBusy(pickFiles, { field: slug });
      if (files?.length) form.setValue(slug, [...asList(form.getValue(slug)), ...files]);
      recordStore.closeRecordEditModal(modalKey);
    };
    void addFiles();
    // Only when it opens.
    // oxlint-disable-next-line react/exhaustive-deps
  }, [isOpen]);

  return null;
});
