import { openBrowserDatabase, settled } from '../browserDatabase';
import type { DocumentFile } from './documentFile';

const STORE = 'document';
const KEY = 'content';

let opened: Promise<IDBDatabase | undefined> | undefined;
let memory: string | null = null;

async function store(mode: IDBTransactionMode): Promise<IDBObjectStore | undefined> {
  opened ??= openBrowserDatabase('KavroPlenx', [STORE]);
  return (await opened)?.transaction(STORE, mode).objectStore(STORE);
}

export const documentFile: DocumentFile = {
  async read() {
    const file = await store('readonly');
    return file ? ((await settled<string | undefined>(file.get(KEY))) ?? null) : memory;
  },
  async write(content) {
    const file = await store('readwrite');
    if (file) await settled(file.put(content, KEY));
    else memory = content;
  },
};
