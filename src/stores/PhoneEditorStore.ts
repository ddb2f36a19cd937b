import { makeAutoObservable } from 'mobx';

/** The phone editor of a record. */
export class PhoneEditorStore {
  /** The index of the phone number being edited. */
  activeEditPhone: number | undefined = undefined;

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true });
  }

  setActiveEditPhone(position: number | undefined) {
    this.activeEditPhone = position;
  }
}
