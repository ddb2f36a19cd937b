import type { KeyValueStore } from './keyValueStore';

/** Where there is no window there is no storage either: tests get their own, empty each time. */
const isPage = typeof window !== 'undefined' && typeof document !== 'undefined';
const memory = new Map<string, string>();

/** Plain entries in the browser; nothing secret. */
export const keyValueStore: KeyValueStore = {
  async getItem(key) {
    return isPage ? window.localStorage.getItem(key) : (memory.get(key) ?? null);
  },
  async setItem(key, value) {
    if (isPage) window.localStorage.setItem(key, value);
    else memory.set(key, value);
  },
  async removeItem(key) {
    if (isPage) window.localStorage.removeItem(key);
    else memory.delete(key);
  },
};
