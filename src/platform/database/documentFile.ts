import { Directory } from 'expo-file-system';
import { defaultDatabaseDirectory, openDatabaseAsync, type SQLiteDatabase } from 'expo-sqlite';
import { isIOS } from '../device';

/** Storage of the database: one string, replaced as a whole. */
export interface DocumentFile {
  read(): Promise<string | null>;
  write(content: string): Promise<void>;
}

let opened: Promise<SQLiteDatabase> | undefined;

/** Where the package keeps databases on iOS, the member finds the downloads. */
function getHiddenDirectory(): string {
  const path = defaultDatabaseDirectory.replace('/Documents/', '/Library/');
  const [visible, hidden] = [defaultDatabaseDirectory, path].map((one) => new Directory(`file://${one}`));
  if (visible.exists && !hidden.exists) visible.moveSync(hidden);
  return path;
}

async function open(): Promise<SQLiteDatabase> {
  const file = await openDatabaseAsync('KavroPlenx.db', {}, isIOS ? getHiddenDirectory() : undefined);
  await file.execAsync('CREATE TABLE IF NOT EXISTS document (id INTEGER PRIMARY KEY, content TEXT NOT NULL)');
  return file;
}

const file = () => (opened ??= open());

export const documentFile: DocumentFile = {
  async read() {
    const row = await (
      await file()
    ).getFirstAsync<{ content: string }>('SELECT content FROM document WHERE id = 1');
    return row?.content ?? null;
  },
  async write(content) {
    await (await file()).runAsync('INSERT OR REPLACE INTO document (id, content) VALUES (1, ?)', content);
  },
};
