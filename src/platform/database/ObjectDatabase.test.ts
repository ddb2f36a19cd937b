import { expect, test } from 'vitest';
import { keepUnwritten } from '../keepUnwritten';
import { migrations } from './database';
import type { DocumentFile } from './documentFile';
import { ObjectDatabase } from './ObjectDatabase';

function fileWith(content: string | null): DocumentFile & { isFull: boolean } {
  return {
    isFull: false,
    read: async () => content,
    async write(text) {
      if (this.isFull) throw new Error('disk full');
      content = text;
    },
  };
}

test('concurrent writes are queued, and a failed one changes nothing', async () => {
  const file = fileWith(null);
  const database = new ObjectDatabase(file, []);
  const add = (id: number) =>
    database.write(({ notes = [], ...tables }) => ({ ...tables, notes: [...notes, { id }] }));

  await Promise.all([add(1), add(2)]);
  file.isFull = true;
  await expect(add(3)).rejects.toThrow('disk full');
  file.isFull = false;
  await add(4);
  expect(await database.rows('notes')).toEqual([{ id: 1 }, { id: 2 }, { id: 4 }]);

  await database.unsafeResetDatabase();
  expect(await database.rows('notes')).toEqual([]);
});

test('what a full device refuses is known until the app is closed', async () => {
  const file = fileWith(null);
  const database = new ObjectDatabase(keepUnwritten(file), []);
  const keep = (id: number) => database.write(() => ({ notes: [{ id }] }));
  await keep(1);
  file.isFull = true;
  await keep(2);
  expect(await database.rows('notes')).toEqual([{ id: 2 }]);
  expect(await new ObjectDatabase(file, []).rows('notes')).toEqual([{ id: 1 }]);
  file.isFull = false;
  await keep(3);
  expect(await new ObjectDatabase(file, []).rows('notes')).toEqual([{ id: 3 }]);
});

test('an older database is brought up to date once, in order', async () => {
  const file = fileWith(
    JSON.stringify({ version: 3, tables: { userProfile: [{ email: 'ada@example.com' }] } }),
  );
  const database = new ObjectDatabase(file, migrations);
  expect(await database.rows('userProfile')).toEqual([{ email: 'ada@example.com', timezone: null }]);

  const rename = { toVersion: 5, migrate: () => ({ renamed: [{ id: 1 }] }) };
  const later = { toVersion: 6, migrate: ({ renamed = [] }) => ({ renamed: [...renamed, { id: 2 }] }) };
  const newer = new ObjectDatabase(file, [...migrations, rename, later]);
  await newer.write((tables) => tables);
  expect(await newer.rows('renamed')).toEqual([{ id: 1 }, { id: 2 }]);
});

test.each(['{"version":4,"tables":{"userPro', '{"version":3,"tables":null}'])(
  'a damaged file counts as empty, and the next write mends it: %s',
  async (content) => {
    const database = new ObjectDatabase(fileWith(content), migrations);
    expect(await database.rows('userProfile')).toEqual([]);
    await database.write((tables) => ({ ...tables, userProfile: [{ id: 1 }] }));
    expect(await database.rows('userProfile')).toEqual([{ id: 1 }]);
  },
);
