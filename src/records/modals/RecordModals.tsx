import { observer } from 'mobx-react-lite';
import type { ComponentType } from 'react';
import type { FieldModel } from '@/model/fields/FieldModel';
import { Modal } from '@/model/records/Modal';
import { hiddenFields } from '@/model/reports/filterFields';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { editModals } from './editModals';

type Props = {
  /** Defaults to the application's fields. */
  structure?: readonly FieldModel[];
};

/** The edit modals for all types in the form's fields. Each opens when it is the form's current modal. */
export const RecordModals = observer(function RecordModals({ structure }: Props) {
  const { currentApplication, editModal } = useRecordModalData();
  const known = (structure ?? currentApplication.structure).filter(
    ({ slug }) => !hiddenFields.includes(slug),
  );
  // What is typed stays readable after others have deleted the field.
  const fields = editModal.modalType === Modal.noModal ? known : [...known, editModal.field];
  const modals = new Map<ComponentType, string>();
  for (const { field_type: type } of fields) {
    const EditModal = editModals[type];
    if (EditModal && !modals.has(EditModal)) modals.set(EditModal, type);
  }
  return [...modals].map(([EditModal, type]) => <EditModal key={type} />);
});
