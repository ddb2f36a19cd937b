/*
 * Holds the selected tab and a list of settings per tab, and derives the selected tab's settings
 * from the two.
 */
import { makeAutoObservable, observable } from 'mobx';
import { MyWorkAssignment } from '@/model/inbox/MyWorkAssignment';
import { defaultMyWorkSettings, type MyWorkSettingsModel } from '@/model/inbox/MyWorkSettingsModel';

export class MyWorkSettingsStore {
  /** The selected tab. */
  myWorkAssignment: MyWorkAssignment = MyWorkAssignment.open;
  /** The settings of each tab. */
  myWorkSettings: MyWorkSettingsModel[] = [];

  constructor() {
    makeAutoObservable(this, { myWorkSettings: observable.shallow }, { autoBind: true });
  }

  get assignmentSettings(): MyWorkSettingsModel {
    // A tab without an entry gets the defaults stamped with its own type. That object is not added
    // to the list, so an entry that arrives later through updateMyWorkSettings takes its place.
    return (
      this.myWorkSettings.find(({ type }) => type === this.myWorkAssignment) ?? {
        ...defaultMyWorkSettings,
        type: this.myWorkAssignment,
      }
    );
  }

  setMyWorkAssignments(assignment: MyWorkAssignment) {
    this.myWorkAssignment = assignment;
  }

  updateMyWorkSettings(settings: MyWorkSettingsModel[]) {
    this.myWorkSettings = settings;
  }

  forgetWorkspace() {
    // The selected tab is kept; its settings fall back to the defaults until a new list is set.
    this.myWorkSettings = [];
  }
}
