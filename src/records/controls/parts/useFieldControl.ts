import type { FieldModel } from '@/model/fields/FieldModel';
import type { Modal } from '@/model/records/Modal';
import { keyboard } from '@/platform/keyboard';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { useStores } from '@/stores/useStores';

/** Opens the edit modal for a control's type. */
export function useFieldControl(field: FieldModel, recordId: string, modalType: Modal) {
  const { recordStore } = useStores();
  const { modalKey } = useRecordModalData();
  return {
    showFieldEditor() {
      keyboard.dismiss();
      recordStore.setRecordEditModalData(modalKey, modalType, field, recordId);
    },
  };
}
