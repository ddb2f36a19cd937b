/*
 * Keeps the list of watchers and replaces the array on each change; setWatchers takes a list as it
 * is, while single additions are checked by id.
 */
import { makeAutoObservable, observable } from 'mobx';
import type { RecordWatcherModel } from '@/model/records/RecordWatcherModel';

/** Other members who have the edited record open. */
export class RecordWatchersStore {
  watchers: RecordWatcherModel[] = [];

  constructor() {
    makeAutoObservable(this, { watchers: observable.shallow }, { autoBind: true });
  }

  setWatchers(watchers: RecordWatcherModel[]) {
    this.watchers = watchers;
  }

  addWatcher(watcher: RecordWatcherModel) {
    // The first entry for an id wins: adding the same watcher again neither lists it twice nor
    // updates it.
    if (this.watchers.some(({ id }) => id === watcher.id)) return;
    this.watchers = [...this.watchers, watcher];
  }

  removeWatchers(ids: string[]) {
    // Ids that are not in the list are ignored.
    this.watchers = this.watchers.filter(({ id }) => !ids.includes(id));
  }

  forgetWorkspace() {
    this.watchers = [];
  }
}
