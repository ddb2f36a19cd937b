import { makeAutoObservable, observable } from 'mobx';
import type { MyWorkRecordModel } from '@/model/inbox/MyWorkRecordModel';

/** All items assigned to the member, for both tabs of My Work. */
export class MyWorkRecordsStore {
  myWorkRecords: MyWorkRecordModel[] = [];
  /** The platform announced changes: the items must be reloaded. */
  isMyWorkNeedUpdate = false;

  constructor() {
    makeAutoObservable(this, { myWorkRecords: observable.shallow }, { autoBind: true });
  }

  setMyWorkNeedUpdate(isNeeded: boolean) {
    this.isMyWorkNeedUpdate = isNeeded;
  }

  setMyWorkRecords(items: MyWorkRecordModel[]) {
    this.myWorkRecords = items;
  }

  addMyWorkRecord(item: MyWorkRecordModel) {
    this.myWorkRecords = [...this.myWorkRecords.filter(({ id }) => id !== item.id), item];
  }

  updateMyWorkRecord(item: MyWorkRecordModel) {
    if (!this.myWorkRecords.some(({ id }) => id === item.id)) return;
    this.myWorkRecords = this.myWorkRecords.map((held) => (held.id === item.id ? item : held));
  }

  /**
   * Adds, replaces or removes a saved task, depending on whose it is now.
   *
   * @param currentMemberId empty while the members are loading: until then, the member's own tasks can't be given to others
   */
  keepTask(task: MyWorkRecordModel, currentMemberId: string) {
    const isOwn = !currentMemberId || task.assigned_to === currentMemberId;
    if (isOwn && this.myWorkRecords.some(({ id }) => id === task.id)) this.updateMyWorkRecord(task);
    else if (isOwn) this.addMyWorkRecord(task);
    else this.myWorkRecords = this.myWorkRecords.filter(({ id }) => id !== task.id);
  }

  forgetWorkspace() {
    this.myWorkRecords = [];
  }
}
