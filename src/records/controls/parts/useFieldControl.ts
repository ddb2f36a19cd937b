import type { FieldModel } from '@/model/fields/FieldModel';
import { Modal } from '@/model/records/Modal';
import { keyboard } from '@/platform/keyboard';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { useStores } from '@/stores/useStores';

/** Opens the edit modal for a control's type. */
export function useFieldControl(field: FieldModel, recordId: string, modalType: Modal) {
  const { recordStore } = useStores();
  const { modalKey } = useRecordModalData();
  return {
    showFieldEditor() {
      // A press on a second field, before the sheet of the first one covers it, would save the first one's value there.
      const open = recordStore.recordModals.get(modalKey)?.editModal.modalType ?? Modal.noModal;
      if (open !== Modal.noModal) return;
      keyboard.dismiss();
      recordStore.setRecordEditModalData(modalKey, modalType, field, recordId);
    },
  };
}
