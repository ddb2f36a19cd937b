type EntryStorage = Pick<Storage, 'getItem' | 'setItem' | 'removeItem'>;

const entries = new Map<string, string>();
const memory: EntryStorage = {
  getItem: (key) => entries.get(key) ?? null,
  setItem: (key, value) => void entries.set(key, value),
  removeItem: (key) => void entries.delete(key),
};

/** Logic tests have no page: each starts with an empty storage of its own. */
const isPage = typeof window !== 'undefined' && typeof document !== 'undefined';

/** A storage of the browser. Where the browser refuses it to pages, the entries last as long as the page. */
export function pageStorage(name: 'localStorage' | 'sessionStorage'): EntryStorage {
  try {
    return isPage ? window[name] : memory;
  } catch {
    return memory;
  }
}
