import { makeAutoObservable, observable } from 'mobx';

const noCells: ReadonlySet<string> = new Set();

/** The cells that match a report's search text, as keys of field slug and record id. */
export class HighlightedFieldsStore {
  dictionary = new Map<string, Set<string>>();

  constructor() {
    makeAutoObservable(this, { dictionary: observable.shallow }, { autoBind: true });
  }

  get(reportId: string): ReadonlySet<string> {
    return this.dictionary.get(reportId) ?? noCells;
  }

  /** Sets all matches at once: adding them one by one would re-render the report each time. */
  set(reportId: string, keys: readonly string[]) {
    this.dictionary.set(reportId, observable.set(keys, { deep: false }));
  }

  add(reportId: string, key: string) {
    const cells = this.dictionary.get(reportId);
    if (cells) cells.add(key);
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
