import { makeAutoObservable, observable } from 'mobx';
import { WatchedMap } from './WatchedMap';

/** The cells that match a report's search text, as keys of field slug and record id. */
export class HighlightedFieldsStore {
  dictionary = new Map<string, WatchedMap<true>>();

  constructor() {
    makeAutoObservable(this, { dictionary: observable.shallow }, { autoBind: true });
  }

  has(reportId: string, key: string): boolean {
    return this.dictionary.get(reportId)?.get(key) ?? false;
  }

  /** Sets all matches at once: adding them one by one would re-render the report each time. */
  set(reportId: string, keys: readonly string[]) {
    const cells = new Map<string, true>();
    for (const key of keys) cells.set(key, true);
    const held = this.dictionary.get(reportId);
    if (held) held.replace(cells);
    else this.dictionary.set(reportId, new WatchedMap(cells));
  }

  add(reportId: string, key: string) {
    const cells = this.dictionary.get(reportId);
    if (cells) cells.set(key, true);
    else this.set(reportId, [key]);
  }

  clear(reportId: string) {
    this.set(reportId, []);
  }

  reset() {
    this.dictionary.clear();
  }

  forgetWorkspace() {
    this.reset();
  }
}
