import type { DatabaseSync, StatementSync } from 'node:sqlite';
import type { Entity } from './types.ts';

/**
 * A collection of entities of one type. Requests read them from memory; every change is also written to the database,
 * from which they are loaded at the next start.
 */
export class Collection<Item extends Entity> {
  readonly items = new Map<string, Item>();
  readonly #groups = new Map<string, Map<string, Item>>();
  readonly #groupKey: ((item: Item) => string) | undefined;
  readonly #write: StatementSync;
  readonly #delete: StatementSync;
  readonly #deleteAll: StatementSync;

  constructor(database: DatabaseSync, name: string, groupKey?: (item: Item) => string) {
    this.#groupKey = groupKey;
    database.exec(`CREATE TABLE IF NOT EXISTS ${name} (id TEXT PRIMARY KEY, value TEXT NOT NULL)`);
    this.#write = database.prepare(
      `INSERT INTO ${name} (id, value) VALUES (?, ?) ON CONFLICT (id) DO UPDATE SET value = excluded.value`,
    );
    this.#delete = database.prepare(`DELETE FROM ${name} WHERE id = ?`);
    this.#deleteAll = database.prepare(`DELETE FROM ${name}`);
    for (const row of database.prepare(`SELECT value FROM ${name} ORDER BY rowid`).iterate()) {
      this.#hold(JSON.parse(row.value as string) as Item);
    }
  }

  get(id: string | null | undefined) {
    return id == null ? undefined : this.items.get(id);
  }

  all() {
    return [...this.items.values()];
  }

  /** The items with this group key, from an index. */
  group(key: string) {
    return [...(this.#groups.get(key)?.values() ?? [])];
  }

  find(test: (item: Item) => boolean) {
    for (const item of this.items.values()) if (test(item)) return item;
    return undefined;
  }

  filter(test: (item: Item) => boolean) {
    return this.all().filter(test);
  }

  put(item: Item) {
    const held = this.items.get(item.id);
    if (held && this.#groupKey && this.#groupKey(held) !== this.#groupKey(item)) this.#drop(held);
    this.#hold(item);
    this.#write.run(item.id, JSON.stringify(item));
    return item;
  }

  /** Merges the changes into an item. Items are immutable: the item is replaced. */
  update(id: string, changes: Partial<Item>) {
    const held = this.items.get(id);
    if (!held) throw new Error(`Nothing is held under ${id}`);
    return this.put({ ...held, ...changes });
  }

  remove(id: string) {
    const held = this.items.get(id);
    if (!held) return;
    this.#drop(held);
    this.#delete.run(id);
  }

  clear() {
    this.items.clear();
    this.#groups.clear();
    this.#deleteAll.run();
  }

  #hold(item: Item) {
    this.items.set(item.id, item);
    if (!this.#groupKey) return;
    const key = this.#groupKey(item);
    const group = this.#groups.get(key);
    if (group) group.set(item.id, item);
    else this.#groups.set(key, new Map([[item.id, item]]));
  }

  #drop(item: Item) {
    this.items.delete(item.id);
    if (this.#groupKey) this.#groups.get(this.#groupKey(item))?.delete(item.id);
  }
}
