import type { KeyValueStore } from './keyValueStore';

/** Where there is no window there is no storage either: tests get their own, empty each time. */
const isPage = typeof window !== 'undefined' && typeof document !== 'undefined';
const memory = new Map<string, string>();

/** The workspace that requests name: each tab may show another one. */
const entriesOfTab = new Set(['accountId', 'template-account']);
const storageOf = (key: string) => (entriesOfTab.has(key) ? window.sessionStorage : window.localStorage);

/** Plain entries in the browser; nothing secret. */
export const keyValueStore: KeyValueStore = {
  async getItem(key) {
    return isPage ? storageOf(key).getItem(key) : (memory.get(key) ?? null);
  },
  async setItem(key, value) {
    if (isPage) storageOf(key).setItem(key, value);
    else memory.set(key, value);
  },
  async removeItem(key) {
    if (isPage) storageOf(key).removeItem(key);
    else memory.delete(key);
  },
};
