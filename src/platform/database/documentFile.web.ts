import type { DocumentFile } from './documentFile';

const STORE = 'document';
const KEY = 'content';

let opened: Promise<IDBDatabase> | undefined;

function settled<Value>(request: IDBRequest<Value>): Promise<Value> {
  return new Promise((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });
}

async function store(mode: IDBTransactionMode): Promise<IDBObjectStore> {
  opened ??= (() => {
    const request = indexedDB.open('KavroPlenx', 1);
    request.onupgradeneeded = () => request.result.createObjectStore(STORE);
    return settled(request);
  })();
  return (await opened).transaction(STORE, mode).objectStore(STORE);
}

/** Logic tests have no IndexedDB: they start with an empty database each time. */
let memory: string | null = null;
const isInMemory = typeof indexedDB === 'undefined';

export const documentFile: DocumentFile = {
  async read() {
    if (isInMemory) return memory;
    return (await settled<string | undefined>((await store('readonly')).get(KEY))) ?? null;
  },
  async write(content) {
    if (isInMemory) memory = content;
    else await settled((await store('readwrite')).put(content, KEY));
  },
};
