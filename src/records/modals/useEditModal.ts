import { Modal } from '@/model/records/Modal';
import { hasWorkInSheets } from '@/navigation/unsavedWork';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { useStores } from '@/stores/useStores';
import { useDeletedNotice } from '@/ui/hooks/useDeletedNotice';
import { useKeptState } from '@/ui/hooks/useKeptState';
import { isEqual } from '@/utils/lists';
import { keepsEntries } from '../form/RecordForm';
import { useRecordForm } from '../form/RecordFormContext';
import { noticeLostEntry } from '../noticeLostEntry';

/** The field that is being edited in the open modal. */
export function useEditModal() {
  const { recordStore } = useStores();
  const { modalKey, editModal, currentApplication } = useRecordModalData();
  const form = useRecordForm();
  const { slug } = editModal.field;
  const current = form.getField(slug);
  const value = form.getValue(slug);
  const close = () => recordStore.closeRecordEditModal(modalKey);

  // Some modals are always mounted, so remember the value each time one opens.
  const openField = editModal.modalType === Modal.noModal ? undefined : slug;
  const [opened, setOpened] = useKeptState('edited field', () => ({ openField, value, field: current }));
  if (opened.openField !== openField) setOpened({ openField, value, field: current });
  // Others may have deleted the field, or changed its type. Parts of a field are not fields of the form.
  const isLost =
    openField !== undefined && opened.field !== undefined && !keepsEntries(opened.field, current);
  const field = (isLost ? opened.field : current) ?? editModal.field;
  useDeletedNotice(!isLost || current !== undefined, field.label, () => {
    // What was typed stays readable.
    if (!hasWorkInSheets()) close();
  });

  return {
    field,
    recordId: editModal.recordId,
    /** The form's value, as the initial draft. */
    value,
    /** What it was when the modal opened: others may have changed it since. */
    opened: opened.value,
    close,
    /** Sets a value and closes the modal, for modals that show the form's current value instead of a draft. */
    choose(chosen: unknown, { staysOpen = false } = {}) {
      form.setValue(slug, chosen, opened.field);
      if (isLost || !staysOpen) close();
    },
    /** Writes the edited value into the form and closes the modal. Without an edit, it only closes. */
    done(edited: unknown) {
      const { kept, lost } = isLost ? { lost: edited } : form.splitChosen(slug, edited);
      // What the record had lost already is no entry of this member.
      if (lost !== undefined && !isEqual(lost, form.splitChosen(slug, opened.value).lost)) {
        noticeLostEntry(opened.field ?? field, lost, currentApplication.id);
      }
      if (!isLost) form.applyEdit(slug, opened.value, kept);
      close();
    },
  };
}
