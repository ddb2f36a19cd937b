import type { DatabaseSync, StatementSync } from 'node:sqlite';
import type { Entity } from './types.ts';

/**
 * A collection of entities of one type. Requests read them from memory. Every change is written to the database first,
 * from which they are loaded at the next start: what could not be stored must not be shown either.
 */
export class Collection<Item extends Entity> {
  readonly items = new Map<string, Item>();
  readonly #groups = new Map<string, Map<string, Item>>();
  readonly #groupKey: ((item: Item) => string) | undefined;
  readonly #read: StatementSync;
  readonly #write: StatementSync;
  readonly #delete: StatementSync;
  readonly #deleteAll: StatementSync;
  #hasUncommitted = false;

  constructor(database: DatabaseSync, name: string, groupKey?: (item: Item) => string) {
    this.#groupKey = groupKey;
    database.exec(`CREATE TABLE IF NOT EXISTS ${name} (id TEXT PRIMARY KEY, value TEXT NOT NULL)`);
    this.#read = database.prepare(`SELECT value FROM ${name} ORDER BY rowid`);
    this.#write = database.prepare(
      `INSERT INTO ${name} (id, value) VALUES (?, ?) ON CONFLICT (id) DO UPDATE SET value = excluded.value`,
    );
    this.#delete = database.prepare(`DELETE FROM ${name} WHERE id = ?`);
    this.#deleteAll = database.prepare(`DELETE FROM ${name}`);
    this.#load();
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
    this.#change(this.#write, item.id, JSON.stringify(item));
    const held = this.items.get(item.id);
    if (held && this.#groupKey && this.#groupKey(held) !== this.#groupKey(item)) this.#drop(held);
    this.#hold(item);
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
    this.#change(this.#delete, id);
    this.#drop(held);
  }

  clear() {
    this.#change(this.#deleteAll);
    this.#forget();
  }

  /** Called at the end of a transaction. When it was rolled back, its changes are undone here too. */
  settle(isCommitted: boolean) {
    if (!isCommitted && this.#hasUncommitted) {
      this.#forget();
      this.#load();
    }
    this.#hasUncommitted = false;
  }

  #change(statement: StatementSync, ...values: string[]) {
    this.#hasUncommitted = true;
    statement.run(...values);
  }

  #load() {
    for (const row of this.#read.iterate()) this.#hold(JSON.parse(row.value as string) as Item);
  }

  #forget() {
    this.items.clear();
    this.#groups.clear();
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
