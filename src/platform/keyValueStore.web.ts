import type { KeyValueStore } from './keyValueStore';

/** Logic tests have no window and so no storage: each starts with an empty one of its own. */
const isPage = typeof window !== 'undefined' && typeof document !== 'undefined';
const memory = new Map<string, string>();

/** Each tab may show another workspace, which requests send along, or another invitation. */
const entriesOfTab = new Set(['accountId', 'template-account', 'tab-secret-id']);
const storageOf = (key: string) => (entriesOfTab.has(key) ? window.sessionStorage : window.localStorage);

/** Unencrypted entries in the browser; keep no secrets here. */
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
