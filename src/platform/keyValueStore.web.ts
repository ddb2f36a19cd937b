import { keepEntries } from './keepEntries';
import type { KeyValueStore } from './keyValueStore';
import { pageStorage } from './pageStorage';

/** Each tab may show another workspace, which requests send along, or another invitation. */
const entriesOfTab = new Set(['accountId', 'template-account', 'tab-secret-id']);
const storageOf = (key: string) => pageStorage(entriesOfTab.has(key) ? 'sessionStorage' : 'localStorage');

/** Unencrypted entries in the browser; keep no secrets here. */
export const keyValueStore: KeyValueStore = keepEntries({
  getItem: async (key) => storageOf(key).getItem(key),
  setItem: async (key, value) => storageOf(key).setItem(key, value),
  removeItem: async (key) => storageOf(key).removeItem(key),
});
