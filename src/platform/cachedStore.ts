import { keyValueStore } from './keyValueStore';

export interface CachedStore {
  /** The entry's value; undefined when it is missing, expired or unreadable. */
  load<Value>(key: string): Promise<Value | undefined>;
  save(key: string, value: unknown): Promise<void>;
  remove(key: string): Promise<void>;
}

interface Entry {
  value: unknown;
  expires: number | null;
}

/**
 * JSON entries of the key-value store, cached in memory. `lifetime`: milliseconds from the last save until they expire.
 */
export function createCachedStore({ lifetime = null }: { lifetime?: number | null } = {}): CachedStore {
  const cache = new Map<string, Entry>();

  async function read(key: string): Promise<Entry | undefined> {
    const text = await keyValueStore.getItem(key);
    if (text === null) return undefined;
    const entry = parseEntry(text);
    if (entry) cache.set(key, entry);
    return entry;
  }

  return {
    async load<Value>(key: string) {
      const entry = cache.get(key) ?? (await read(key));
      if (!entry || (entry.expires !== null && entry.expires <= Date.now())) return undefined;
      return entry.value as Value;
    },
    async save(key, value) {
      const entry = { value, expires: lifetime === null ? null : Date.now() + lifetime };
      cache.set(key, entry);
      await keyValueStore.setItem(key, JSON.stringify(entry));
    },
    async remove(key) {
      cache.delete(key);
      await keyValueStore.removeItem(key);
    },
  };
}

function parseEntry(text: string): Entry | undefined {
  try {
    const entry: unknown = JSON.parse(text);
    return typeof entry === 'object' && entry !== null && 'value' in entry && 'expires' in entry
      ? (entry as Entry)
      : undefined;
  } catch {
    return undefined; // Not valid JSON; the next save replaces it.
  }
}
