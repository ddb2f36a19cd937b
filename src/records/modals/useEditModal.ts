import { useRecordModalData } from '@/stores/useRecordModalData';
import { useStores } from '@/stores/useStores';
import { useRecordForm } from '../form/RecordFormContext';

/** The field that is being edited in the open modal. */
export function useEditModal() {
  const { recordStore } = useStores();
  const { modalKey, editModal } = useRecordModalData();
  const form = useRecordForm();
  const { field } = editModal;
  const close = () => recordStore.closeRecordEditModal(modalKey);

  return {
    field,
    recordId: editModal.recordId,
    /** The form's value, as the initial draft. */
    value: form.getValue(field.slug),
    close,
    /** Writes the value into the form and closes the modal. */
    done(value: unknown) {
      form.setValue(field.slug, value);
      close();
    },
  };
}
