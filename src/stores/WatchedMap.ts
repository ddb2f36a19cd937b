import { createAtom, type IAtom } from 'mobx';

/**
 * A map whose observers re-render only when the entry that they read changes. Unlike MobX's own map, it only tracks
 * the entries that are on screen: making 100,000 entries observable would hold the page for a quarter of a second.
 */
export class WatchedMap<T> {
  private entries: Map<string, T>;
  private readonly atoms = new Map<string, IAtom>();

  constructor(entries = new Map<string, T>()) {
    this.entries = entries;
  }

  get(key: string): T | undefined {
    let atom = this.atoms.get(key);
    if (!atom) {
      atom = createAtom('WatchedMap', undefined, () => this.atoms.delete(key));
      // Outside of observers, nobody would remove it again.
      if (atom.reportObserved()) this.atoms.set(key, atom);
    } else atom.reportObserved();
    return this.entries.get(key);
  }

  set(key: string, value: T) {
    if (this.entries.get(key) === value) return;
    this.entries.set(key, value);
    this.atoms.get(key)?.reportChanged();
  }

  /** Takes the place of all entries. The map passed in must not be changed afterwards. */
  replace(entries: Map<string, T>) {
    const before = this.entries;
    this.entries = entries;
    for (const [key, atom] of this.atoms) if (before.get(key) !== entries.get(key)) atom.reportChanged();
  }
}
