/*
 * Tests how the data behaves on disk: old, newer and damaged files, a full disk, a second user of
 * the same file and changes that fail halfway. Each test gets a folder of its own, which is
 * deleted afterwards. Most open a real database file there, as the behaviour in question is that
 * of the file and not just of the collections in memory.
 */
import { mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { DatabaseSync } from 'node:sqlite';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { seed } from '../seed/seed.ts';
import { Collection } from './Collection.ts';
import { conversions } from './conversions.ts';
import { isLocked } from './openDatabase.ts';
import { PlatformData } from './PlatformData.ts';
import type { User } from './types.ts';

let folder = '';
let file = '';
beforeEach(() => {
  folder = mkdtempSync(path.join(tmpdir(), 'data-'));
  file = path.join(folder, 'platform.db');
});
afterEach(() => rmSync(folder, { recursive: true }));

const ada = { id: 'ada', first_name: 'Ada' } as User;

test('what the first version has stored is kept, and has all keys that the code relies on', () => {
  const old = new DatabaseSync(file);
  old.exec(readFileSync(new URL('firstVersion.sql', import.meta.url), 'utf8'));
  old.close();
  const data = new PlatformData(file);
  seed(data);
  expect(data.records.all().map(({ title }) => title)).toEqual([
    'Kim Lark',
    'Sow the peas',
    'lee@meadowlark.test',
  ]);

  // Freshly seeded data in memory serves as the model for the keys that items should have.
  const fresh = new PlatformData();
  seed(fresh);
  const missing: string[] = [];
  for (const [name, collection] of Object.entries(fresh) as [keyof PlatformData, unknown][]) {
    if (!(collection instanceof Collection)) continue;
    const [first = {}, ...others] = collection.all() as object[];
    // A key counts as relied on if every fresh item of the collection has it; optional ones drop
    // out. An empty collection yields no keys and so checks nothing.
    const relied = Object.keys(first).filter((key) => others.every((item) => key in item));
    for (const item of (data[name] as Collection<User>).all()) {
      missing.push(...relied.filter((key) => !(key in item)).map((key) => `${name}.${key}`));
    }
  }
  // Whoever adds a key to `types.ts` adds it to stored data too, in `conversions.ts`.
  expect(missing).toEqual([]);
  data.close();
});

test('stored data passes each conversion once, and new data none', () => {
  const open = () => new PlatformData(file).close();
  const convert = vi.fn();
  open();
  // Added after the file was first stored, so the next opening has to run it and the one after
  // that must not.
  conversions.push(convert);
  open();
  open();
  // For a file that does not exist yet, the added conversion must not run at all: the count stays
  // at 1.
  file = path.join(folder, 'new.db');
  open();
  // The list is shared by the whole module; left in it, the mock would run in later tests too.
  conversions.pop();
  expect(convert).toHaveBeenCalledTimes(1);
});

test.each([
  {
    what: 'a newer version has stored',
    content: 'PRAGMA journal_mode = WAL; PRAGMA user_version = 999; CREATE TABLE users (id)',
  },
  { what: 'is damaged', content: undefined },
])('data that $what stays beside the new file, and the terminal names it', ({ content }) => {
  if (content) {
    const newer = new DatabaseSync(file);
    newer.exec(content);
    newer.close();
  } else writeFileSync(file, 'Not a database. '.repeat(1000));
  // Compared byte by byte below: the old file must be set aside as it was, not repaired or
  // converted.
  const before = readFileSync(file);
  const say = vi.spyOn(console, 'error').mockReturnValue();

  const data = new PlatformData(file);
  data.users.put(ada);
  data.close();
  const kept = readdirSync(folder).find((name) => name !== 'platform.db') ?? '';
  expect(readFileSync(path.join(folder, kept))).toEqual(before);
  expect(say.mock.lastCall?.[0]).toContain(path.join(folder, kept));
  say.mockRestore();
});

test('data that a full disk keeps from opening stays in use', () => {
  const exec = vi.spyOn(DatabaseSync.prototype, 'exec').mockImplementation(() => {
    throw Object.assign(new Error('database or disk is full'), { errcode: 13 });
  });
  expect(() => new PlatformData(file)).toThrow('full');
  exec.mockRestore();
  // A full disk is not damage: the file keeps its name and nothing is set aside.
  expect(readdirSync(folder)).toEqual(['platform.db']);
});

test('a second platform cannot use the same data', () => {
  const first = new PlatformData(file);
  const open = () => new PlatformData(file);
  expect(open).toThrow(expect.toSatisfy(isLocked));
  // Closing gives up the lock, so the next opening succeeds.
  first.close();
  open().close();
});

test('nobody sees or hears of a change that the disk has no room for', () => {
  const data = new PlatformData(file);
  data.users.put(ada);
  // SQLite does not go below the current size, so this forbids growth: small changes still fit in
  // the pages there are, a million letters do not.
  data.database.exec('PRAGMA max_page_count = 1');
  const heard: string[] = [];
  const long = 'a'.repeat(1_000_000);
  // Alone, the write fails before memory is touched. Together, memory already holds Eve when the
  // last write fails, so it has to be loaded again from the database.
  const changes = {
    alone: () => data.users.update('ada', { first_name: long }),
    together: () =>
      data.transaction(() => {
        data.users.update('ada', { first_name: 'Eve' });
        data.users.put({ ...ada, id: 'eve' });
        data.whenStored(() => heard.push('Eve'));
        data.users.put({ ...ada, id: 'long', first_name: long });
      }),
  };
  for (const change of Object.values(changes)) {
    expect(change).toThrow(/full/);
    expect(data.users.all()).toEqual([ada]);
  }
  // The callback was registered before the failure and must be dropped with the changes.
  expect(heard).toEqual([]);
  data.close();
});
