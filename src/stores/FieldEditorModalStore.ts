import { makeAutoObservable } from 'mobx';
import { Modal } from '@/model/records/Modal';

/** The open sheet of a column header or cell in a report. */
export class FieldEditorModalStore {
  fieldEditorModal: Modal = Modal.noModal;

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true });
  }

  setFieldEditorModal(modal: Modal) {
    this.fieldEditorModal = modal;
  }

  closeFieldEditorModal() {
    this.fieldEditorModal = Modal.noModal;
  }
}
