/*
 * Connects the document editor to the value of the edit modal. The editor reports its changes into
 * a ref, and submitting runs `save`, which compares that ref with the document as it was opened
 * and passes a changed one to `done` with fresh HTML. Closing and cancelling both go straight to
 * `close`, without `save`.
 */
import { observer } from 'mobx-react-lite';
import { useRef } from 'react';
import { ChecklistService } from '@/api/ChecklistService';
import { DEFAULT_VALUE } from '@/fields/configs/KavroDocConfig';
import type { KavroDocValue } from '@/model/fields/KavroDocValue';
import { Modal } from '@/model/records/Modal';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { useSaveAndClose } from '@/ui/hooks/useSaveAndClose';
import { KavroDocEditorModal } from '@/ui/kavro-doc/KavroDocEditorModal';
import { useAdaptiveSolutionColor } from '@/ui/theme/useAdaptiveSolutionColor';
import { isEqual } from '@/utils/lists';
import { useEditModal } from './useEditModal';

/** Edits a rich document. The platform converts it to the HTML that lists show. */
export const KavroDocControlModal = observer(function KavroDocControlModal() {
  const { editModal, currentRecord } = useRecordModalData();
  const { adaptiveSolutionColor } = useAdaptiveSolutionColor();
  const { field, value, opened, done, close } = useEditModal();
  const stored = (value as KavroDocValue | null | undefined) ?? DEFAULT_VALUE;
  // A ref rather than state, so a change does not render the modal again. It is undefined until
  // the editor first reports one, and `save` then has nothing to do.
  const edited = useRef<KavroDocValue>(undefined);
  const isVisible = editModal.modalType === Modal.kavroDocEditor;
  const { saveAndClose } = useSaveAndClose(close);

  const save = async () => {
    const { current } = edited;
    const { data } = (opened as KavroDocValue | null | undefined) ?? DEFAULT_VALUE;
    // Only `data` is compared, since the HTML is derived from it.
    if (!current || isEqual(current.data, data)) return;
    done({ ...current, html: await ChecklistService.editorSerialize(current.data) });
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
      onSubmit={() => void saveAndClose(save, { field: field.slug })}
      primaryColor={adaptiveSolutionColor}
    />
  );
});
