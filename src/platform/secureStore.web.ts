import { openBrowserDatabase, settled } from './browserDatabase';
import { keepEntries } from './keepEntries';
import type { SecureStoreFacility } from './secureStore';

const DATABASE = 'secure-store';
const ENTRIES = 'entries';
const KEYS = 'keys';
const KEY_NAME = 'entries';

interface SealedEntry {
  iv: Uint8Array<ArrayBuffer>;
  data: ArrayBuffer;
}

/**
 * For tests, and for pages that may not store anything or cannot encrypt: there the entries are lost when the page is
 * closed. Browsers provide `crypto.subtle` only to pages loaded over HTTPS or from localhost.
 */
const memory = new Map<string, string>();

// The first screen waits for the tokens in here, so open it while the other scripts run.
const opened = globalThis.crypto?.subtle
  ? openBrowserDatabase(DATABASE, [ENTRIES, KEYS])
  : Promise.resolve(undefined);
let entryKey: Promise<CryptoKey> | undefined;

const table = (database: IDBDatabase, name: string, mode: IDBTransactionMode) =>
  database.transaction(name, mode).objectStore(name);

async function loadKey(database: IDBDatabase): Promise<CryptoKey> {
  const stored: CryptoKey | undefined = await settled(table(database, KEYS, 'readonly').get(KEY_NAME));
  if (stored) return stored;
  const isExportable = false;
  const fresh = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, isExportable, [
    'encrypt',
    'decrypt',
  ]);
  // Another tab may have stored its key in the meantime: then "add" fails, and both tabs use that key.
  try {
    await settled(table(database, KEYS, 'readwrite').add(fresh, KEY_NAME));
    return fresh;
  } catch {
    return settled(table(database, KEYS, 'readonly').get(KEY_NAME));
  }
}

function key(database: IDBDatabase): Promise<CryptoKey> {
  entryKey ??= loadKey(database);
  return entryKey;
}

/** Entries in IndexedDB, encrypted with a key that scripts cannot export. */
export const secureStore: SecureStoreFacility = {
  ...keepEntries({
    async getItem(name) {
      const database = await opened;
      if (!database) return memory.get(name) ?? null;
      const entry: SealedEntry | undefined = await settled(table(database, ENTRIES, 'readonly').get(name));
      if (!entry) return null;
      const data = await crypto.subtle.decrypt(
        { name: 'AES-GCM', iv: entry.iv },
        await key(database),
        entry.data,
      );
      return new TextDecoder().decode(data);
    },
    async setItem(name, value) {
      const database = await opened;
      if (!database) {
        memory.set(name, value);
        return;
      }
      const iv = crypto.getRandomValues(new Uint8Array(12));
      const data = await crypto.subtle.encrypt(
        { name: 'AES-GCM', iv },
        await key(database),
        new TextEncoder().encode(value),
      );
      await settled(table(database, ENTRIES, 'readwrite').put({ iv, data } satisfies SealedEntry, name));
    },
    async removeItem(name) {
      const database = await opened;
      if (database) await settled(table(database, ENTRIES, 'readwrite').delete(name));
      else memory.delete(name);
    },
  }),
  isTemporarilyLocked: () => false,
};
