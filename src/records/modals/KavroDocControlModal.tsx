import { observer } from 'mobx-react-lite';
import { useRef } from 'react';
import { ChecklistService } from '@/api/ChecklistService';
import { DEFAULT_VALUE } from '@/fields/configs/KavroDocConfig';
import type { KavroDocValue } from '@/model/fields/KavroDocValue';
import { Modal } from '@/model/records/Modal';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { withBusy } from '@/stores/withBusy';
import { KavroDocEditorModal } from '@/ui/kavro-doc/KavroDocEditorModal';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { isEqual } from '@/utils/lists';
import { useEditModal } from './useEditModal';

/** Edits a rich document. The platform converts it to the HTML that lists show. */
export const KavroDocControlModal = observer(function KavroDocControlModal() {
  const { editModal, currentRecord } = useRecordModalData();
  const { adaptiveSolutionColor } = useAdaptiveSolutionColor();
  const { field, value, done, close } = useEditModal();
  const stored = (value as KavroDocValue | null | undefined) ?? DEFAULT_VALUE;
  const edited = useRef<KavroDocValue>(undefined);
  const isVisible = editModal.modalType === Modal.kavroDocEditor;

  const save = async () => {
    const { current } = edited;
    if (!current || isEqual(current.data, stored.data)) {
      close();
      return;
    }
    // On an error, the sheet stays open with everything that was written.
    const html = await withBusy(() => ChecklistService.editorSerialize(current.data), { field: field.slug });
    if (html !== undefined) done({ ...current, html });
  };

  return (
    <KavroDocEditorModal
      isVisible={isVisible}
      field={{
        value: isVisible ? stored : DEFAULT_VALUE,
        onChange: (changed) => {
          edited.current = changed;
        },
      }}
      fieldSlug={field.slug}
      recordId={currentRecord?.id}
      modalTitle={field.label}
      handleClose={close}
      handleCancel={close}
      onSubmit={() => void save()}
      primaryColor={adaptiveSolutionColor}
    />
  );
});
