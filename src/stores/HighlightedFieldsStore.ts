import { makeAutoObservable, observable } from 'mobx';

const noCells: ReadonlySet<string> = new Set();

/** The cells of each report that match its find text, each as field slug and record id in one text. */
export class HighlightedFieldsStore {
  dictionary = new Map<string, Set<string>>();

  constructor() {
    makeAutoObservable(this, { dictionary: observable.shallow }, { autoBind: true });
  }

  get(reportId: string): ReadonlySet<string> {
    return this.dictionary.get(reportId) ?? noCells;
  }

  /** Takes all matches of a search at once: each key set alone would draw the report again. */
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
}
