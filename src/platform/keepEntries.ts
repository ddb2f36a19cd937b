import { keepUnwritten } from './keepUnwritten';
import type { KeyValueStore } from './keyValueStore';

/** A store whose entries are there until the app is closed also when the device is full: to write them never fails. */
export function keepEntries(store: KeyValueStore): KeyValueStore {
  const createEntry = (key: string) =>
    keepUnwritten<string | null>({
      read: () => store.getItem(key),
      write: (value) => (value === null ? store.removeItem(key) : store.setItem(key, value)),
    });
  const entries = new Map<string, ReturnType<typeof createEntry>>();
  const entryOf = (key: string) => {
    const entry = entries.get(key) ?? createEntry(key);
    entries.set(key, entry);
    return entry;
  };
  return {
    getItem: (key) => entryOf(key).read(),
    setItem: (key, value) => entryOf(key).write(value),
    removeItem: (key) => entryOf(key).write(null),
  };
}
