import { existsSync, mkdirSync, renameSync } from 'node:fs';
import path from 'node:path';
import { DatabaseSync } from 'node:sqlite';
import { conversions } from './conversions.ts';

/**
 * SQLite's codes for a missing table, a damaged file, and a file that is no database. Others, such as that for a full
 * disk, say nothing about the data.
 */
const UNREADABLE = [1, 11, 26];
const LOCKED = 5;

/** Opens a data file. One that cannot be converted is kept beside the new one. */
export function openDatabase(file: string): DatabaseSync {
  if (file === ':memory:') return new DatabaseSync(file);
  mkdirSync(path.dirname(path.resolve(file)), { recursive: true });
  try {
    return openConverted(file);
  } catch (error) {
    if (!isAboutData(error)) throw error;
    const kept = keepAside(file);
    console.error(
      `The stored data cannot be used by this version: ${(error as Error).message}. ` +
        `It is kept in ${kept}, and the app starts with new data.`,
    );
    return openConverted(file);
  }
}

/** Whether another process uses the same data file. */
export function isLocked(error: unknown) {
  return sqliteCode(error) === LOCKED;
}

function openConverted(file: string) {
  const database = new DatabaseSync(file);
  try {
    // The platform keeps all data in memory, so a second one on the same file would overwrite what the first stores.
    database.exec(
      'PRAGMA locking_mode = EXCLUSIVE; PRAGMA journal_mode = WAL; PRAGMA synchronous = NORMAL; BEGIN EXCLUSIVE',
    );
    const isNew = database.prepare('SELECT 1 FROM sqlite_master').get() === undefined;
    const version = database.prepare('PRAGMA user_version').get()?.user_version as number;
    if (version > conversions.length) throw new Error('a newer version has stored it');
    for (const convert of isNew ? [] : conversions.slice(version)) convert(database);
    database.exec(`PRAGMA user_version = ${conversions.length}; COMMIT`);
    return database;
  } catch (error) {
    database.close();
    throw error;
  }
}

function isAboutData(error: unknown) {
  const code = sqliteCode(error);
  return code === undefined || UNREADABLE.includes(code);
}

function sqliteCode(error: unknown) {
  const { errcode } = error as { errcode?: number };
  // The lowest byte is the general code.
  return errcode === undefined ? undefined : errcode % 256;
}

/** Renames a data file, for example to "platform-2027-03-01T09-30-00.db". */
function keepAside(file: string) {
  const { dir, name, ext } = path.parse(file);
  const time = new Date().toISOString().slice(0, 19).replaceAll(':', '-');
  const kept = path.join(dir, `${name}-${time}${ext}`);
  for (const ending of ['', '-wal']) {
    if (existsSync(file + ending)) renameSync(file + ending, kept + ending);
  }
  return kept;
}
