import type { SecureStoreFacility } from './secureStore';

const DATABASE = 'secure-store';
const ENTRIES = 'entries';
const KEYS = 'keys';
const KEY_NAME = 'entries';

interface SealedEntry {
  iv: Uint8Array<ArrayBuffer>;
  data: ArrayBuffer;
}

/** Browsers provide `crypto.subtle` only to pages loaded over HTTPS or from localhost. */
const canSeal = typeof indexedDB !== 'undefined' && globalThis.crypto?.subtle !== undefined;

/** For tests, and for pages that cannot encrypt: there the entries are lost when the page is closed. */
const memory = new Map<string, string>();

let openDatabase: Promise<IDBDatabase> | undefined;
let entryKey: Promise<CryptoKey> | undefined;

function settled<Value>(request: IDBRequest<Value>): Promise<Value> {
  return new Promise((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });
}

function database(): Promise<IDBDatabase> {
  openDatabase ??= (() => {
    const request = indexedDB.open(DATABASE, 1);
    request.onupgradeneeded = () => {
      request.result.createObjectStore(ENTRIES);
      request.result.createObjectStore(KEYS);
    };
    return settled(request);
  })();
  return openDatabase;
}

// The first screen waits for the tokens in here, so open it while the other scripts run.
if (canSeal) database().catch(() => {});

async function table(name: string, mode: IDBTransactionMode): Promise<IDBObjectStore> {
  return (await database()).transaction(name, mode).objectStore(name);
}

async function loadKey(): Promise<CryptoKey> {
  const stored: CryptoKey | undefined = await settled((await table(KEYS, 'readonly')).get(KEY_NAME));
  if (stored) return stored;
  const isExportable = false;
  const fresh = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, isExportable, [
    'encrypt',
    'decrypt',
  ]);
  // Another tab may have stored its key in the meantime: then "add" fails, and both tabs use that key.
  try {
    await settled((await table(KEYS, 'readwrite')).add(fresh, KEY_NAME));
    return fresh;
  } catch {
    return settled((await table(KEYS, 'readonly')).get(KEY_NAME));
  }
}

function key(): Promise<CryptoKey> {
  entryKey ??= loadKey();
  return entryKey;
}

/** Entries in IndexedDB, encrypted with a key that scripts cannot export. */
export const secureStore: SecureStoreFacility = {
  async getItem(name) {
    if (!canSeal) return memory.get(name) ?? null;
    const entry: SealedEntry | undefined = await settled((await table(ENTRIES, 'readonly')).get(name));
    if (!entry) return null;
    const data = await crypto.subtle.decrypt({ name: 'AES-GCM', iv: entry.iv }, await key(), entry.data);
    return new TextDecoder().decode(data);
  },
  async setItem(name, value) {
    if (!canSeal) {
      memory.set(name, value);
      return;
    }
    const iv = crypto.getRandomValues(new Uint8Array(12));
    const data = await crypto.subtle.encrypt(
      { name: 'AES-GCM', iv },
      await key(),
      new TextEncoder().encode(value),
    );
    await settled((await table(ENTRIES, 'readwrite')).put({ iv, data } satisfies SealedEntry, name));
  },
  async removeItem(name) {
    if (canSeal) await settled((await table(ENTRIES, 'readwrite')).delete(name));
    else memory.delete(name);
  },
  isTemporarilyLocked: () => false,
};
