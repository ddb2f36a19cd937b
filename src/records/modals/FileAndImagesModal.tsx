/*
 * Adds picked files to a field of the record form. When the files modal becomes the open one, an
 * effect asks for a source, has pickFiles collect the files, appends them to the form value and
 * then closes the modal. Ending up without a source or files leaves the form value as it was.
 */
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { asList } from '@/fields/readValue';
import { useTranslation } from '@/i18n/useTranslation';
import { Modal } from '@/model/records/Modal';
import { filePicker, type FileSource } from '@/platform/filePicker';
import { useActionSheet } from '@/platform/useActionSheet';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { useStores } from '@/stores/useStores';
import { pickFiles } from '@/ui/files/pickFiles';
import { useRecordForm } from '../form/RecordFormContext';

const sourceTexts = {
  camera: 'public-user-profile.add-image.make-photo',
  photos: 'public-user-profile.add-image.library-image',
  files: 'field-types.files-and-images.files',
} satisfies Record<FileSource, string>;

/** Resolves to undefined when the member cancels. */
function useChooseSource() {
  const { t } = useTranslation();
  const { showActionSheetWithOptions } = useActionSheet();
  const { sources } = filePicker;
  return async () => {
    if (sources.length === 1) return sources[0];
    // Cancel goes last, so its index equals sources.length. With three sources it is 3, and
    // sources[3] is undefined; a missing index becomes -1, which also reads undefined.
    const options = [...sources.map((source) => t(sourceTexts[source])), t('common.cancel')];
    return new Promise<FileSource | undefined>((resolve) => {
      showActionSheetWithOptions({ options, cancelButtonIndex: sources.length }, (index = -1) =>
        resolve(sources[index]),
      );
    });
  };
}

/** Adds files to a field. Renders nothing, because the system's own pickers open. */
export const FileAndImagesModal = observer(function FileAndImagesModal() {
  const { recordStore } = useStores();
  const { editModal, modalKey } = useRecordModalData();
  const form = useRecordForm();
  const chooseSource = useChooseSource();
  const isOpen = editModal.modalType === Modal.fileandimagesModal;

  useEffect(() => {
    if (!isOpen) return;
    // Read before the first await, so the files go to the field the modal was opened for, even if
    // editModal changes meanwhile.
    const { slug } = editModal.field;
    const addFiles = async () => {
      const source = await chooseSource();
      const files = source && (await pickFiles({ source, isMultiple: true, ids: { field: slug } }));
      if (files?.length) form.setValue(slug, [...asList(form.getValue(slug)), ...files]);
      // Also reached after a cancel. If the modal stayed open, isOpen would remain true and the
      // effect would not run for the next opening.
      recordStore.closeRecordEditModal(modalKey);
    };
    void addFiles();
    // Only when it opens.
    // oxlint-disable-next-line react/exhaustive-deps
  }, [isOpen]);

  return null;
});
