/*
 * Holds which sheet is open and closes it by going back to a fixed default.
 */
import { makeAutoObservable } from 'mobx';
import { Modal } from '@/model/records/Modal';

/** The open sheet of the solution screen. */
export class SolutionCurrentModalStore {
  readonly currentModalDefault: Modal = Modal.noModal;
  /**
   * Fields are initialized in order, so the default has to be declared before this one.
   */
  currentModal: Modal = this.currentModalDefault;

  constructor() {
    // The default is constant, so it is not observed.
    makeAutoObservable(this, { currentModalDefault: false }, { autoBind: true });
  }

  setCurrentModal(name: Modal) {
    this.currentModal = name;
  }

  closeModal() {
    this.currentModal = this.currentModalDefault;
  }
}
