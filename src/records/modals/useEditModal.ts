import { useState } from 'react';
import { Modal } from '@/model/records/Modal';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { useStores } from '@/stores/useStores';
import { useDeletedNotice } from '@/ui/hooks/useDeletedNotice';
import { useRecordForm } from '../form/RecordFormContext';

/** The field that is being edited in the open modal. */
export function useEditModal() {
  const { recordStore } = useStores();
  const { modalKey, editModal } = useRecordModalData();
  const form = useRecordForm();
  const field = form.getField(editModal.field.slug) ?? editModal.field;
  const value = form.getValue(field.slug);
  const close = () => recordStore.closeRecordEditModal(modalKey);

  // Some modals are always mounted, so remember the value each time one opens.
  const openField = editModal.modalType === Modal.noModal ? undefined : field.slug;
  const isThere = form.getField(field.slug) !== undefined;
  const [opened, setOpened] = useState({ openField, value, wasThere: isThere });
  if (opened.openField !== openField) setOpened({ openField, value, wasThere: isThere });
  // Parts of a field are not fields of the form.
  useDeletedNotice(openField === undefined || isThere || !opened.wasThere, field.label, close);

  return {
    field,
    recordId: editModal.recordId,
    /** The form's value, as the initial draft. */
    value,
    /** What it was when the modal opened: others may have changed it since. */
    opened: opened.value,
    close,
    /** Sets a value and closes the modal, for modals that show the form's current value instead of a draft. */
    choose(chosen: unknown) {
      form.setValue(field.slug, chosen);
      close();
    },
    /** Writes the edited value into the form and closes the modal. Without an edit, it only closes. */
    done(edited: unknown) {
      form.applyEdit(field.slug, opened.value, edited);
      close();
    },
  };
}
