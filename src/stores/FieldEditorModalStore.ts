import { makeAutoObservable } from 'mobx';
import { Modal } from '@/model/records/Modal';

/** The sheet opened from a report's field header or from one of its cells. */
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
