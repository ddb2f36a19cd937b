import { createDictionary } from './lookUp';

type Truthy<T> = Exclude<T, null | undefined | false | '' | 0>;

/** Maps and removes falsy results in one pass. */
export function filterMap<T, R>(
  list: readonly T[] | null | undefined,
  fn: (item: T, index: number, list: readonly T[]) => R,
): Truthy<R>[] {
  const results: Truthy<R>[] = [];
  list?.forEach((item, index) => {
    const result = fn(item, index, list);
    if (result) results.push(result as Truthy<R>);
  });
  return results;
}

/** Also true for observable arrays. */
export function isArray(value: unknown): value is unknown[] {
  return Array.isArray(value);
}

/** Consecutive numbers: up from `start`, or with `negative` down from `-start`. */
export function createArray(length: number, start = 1, negative = false): number[] {
  return Array.from({ length }, (_, index) => (negative ? 0 - (start + index) : start + index));
}

export function hasAllOf<T>(list: readonly T[], wanted: readonly T[]): boolean {
  return wanted.every((item) => list.includes(item));
}

export function hasAnyOf<T>(list: readonly T[], wanted: readonly T[]): boolean {
  return wanted.some((item) => list.includes(item));
}

/** A value as it is stored: dates as ISO text, and null for numbers that JSON does not have. */
function toStored(value: unknown): unknown {
  if (value instanceof Date) return value.toJSON();
  return typeof value === 'number' && !Number.isFinite(value) ? null : value;
}

/** How deep JSON values are compared. Real values have fewer levels, and thousands would freeze the app. */
const MOST_LEVELS = 200;

/**
 * Whether two values are the same once they are stored. The order of keys does not count: many databases do not keep
 * it. A key with the value undefined counts as missing.
 */
export function isEqual(a: unknown, b: unknown, levels = MOST_LEVELS): boolean {
  if (a === b) return true;
  if (levels === 0) return false;
  const first = toStored(a);
  const second = toStored(b);
  if (typeof first !== 'object' || typeof second !== 'object' || !first || !second) return first === second;
  if (isArray(first) || isArray(second)) {
    if (!isArray(first) || !isArray(second) || first.length !== second.length) return false;
    return first.every((item, index) => isEqual(item ?? null, second[index] ?? null, levels - 1));
  }
  const mine = first as Record<string, unknown>;
  const others = second as Record<string, unknown>;
  // Faster than with `Object.keys`: thousands of members are compared whenever they are loaded again.
  for (const key in mine) if (!isEqual(mine[key], others[key], levels - 1)) return false;
  for (const key in others) if (others[key] !== undefined && !Object.hasOwn(mine, key)) return false;
  return true;
}

export function makeDictionary<T extends object>(list: readonly T[], key: keyof T): Record<string, T> {
  const dictionary = createDictionary<T>();
  for (const item of list) dictionary[String(item[key])] = item;
  return dictionary;
}

export function isArrayOfStrings(value: unknown): value is string[] {
  return Array.isArray(value) && value.every((item) => typeof item === 'string');
}

export function isArrayOfObjects(value: unknown): value is Record<string, unknown>[] {
  return (
    Array.isArray(value) &&
    value.every((item) => typeof item === 'object' && item !== null && !Array.isArray(item))
  );
}

/** Removes a value from a list, or appends it; the others keep their order. */
export function toggleValue<T>(values: readonly T[], value: T): T[] {
  return values.includes(value) ? values.filter((other) => other !== value) : [...values, value];
}

/** Copies the whole list: fine for a single update; merge a batch through a Map instead. */
export function upsertArray<T>(list: readonly T[], item: T, key: keyof T): T[] {
  if (!list.some((entry) => entry[key] === item[key])) return [...list, item];
  return list.map((entry) => (entry[key] === item[key] ? item : entry));
}

type Key = string | number | null | undefined;

/** Reorders a subset of the list: its entries are distributed among their own positions, and all others stay in place. */
export function placeReordered<T>(list: readonly T[], reordered: readonly T[], key: (entry: T) => Key): T[] {
  const keys = new Set(reordered.map(key));
  let next = 0;
  return list.map((entry) => (keys.has(key(entry)) ? (reordered[next++] ?? entry) : entry));
}

interface Keyed<T> {
  key: Key;
  entry: T;
}

/** Merging requires unique keys: the second of two equal entries has a number in its own. */
function addKeys<T>(list: readonly T[], keyOf: (entry: T) => Key): Keyed<T>[] {
  const counts = new Map<Key, number>();
  return list.map((entry) => {
    const key = keyOf(entry);
    const count = (counts.get(key) ?? 0) + 1;
    counts.set(key, count);
    return { key: count > 1 ? `${key} #${count}` : key, entry };
  });
}

/** Inserts entries of `source` that are missing in `list` after the same entry as in `source`, or at the start. */
function insertMissing<T>(list: readonly Keyed<T>[], source: readonly Keyed<T>[]): Keyed<T>[] {
  const present = new Set(list.map(({ key }) => key));
  const followers = new Map<Key, Keyed<T>[]>();
  let previous: Key;
  for (const item of source) {
    if (present.has(item.key)) previous = item.key;
    else followers.set(previous, [...(followers.get(previous) ?? []), item]);
  }
  return [
    ...(followers.get(undefined) ?? []),
    ...list.flatMap((item) => [item, ...(followers.get(item.key) ?? [])]),
  ];
}

/** Merges two changes of the same property of an entry. Without one, this member's change replaces the other. */
export type MergeProperty = (name: string, opened: unknown, mine: unknown, stored: unknown) => unknown;

const keepMine: MergeProperty = (_name, _opened, mine) => mine;

const isBlank = (value: unknown) => (value ?? '') === '';

/** A three-way merge: applies the changes between `opened` and `mine` to `stored`. Objects are merged key by key. */
function mergeEntry<T>(
  opened: T | undefined,
  mine: T,
  stored: T | undefined,
  mergeProperty: MergeProperty,
): T {
  if (stored === undefined || isEqual(mine, stored)) return mine;
  if (isEqual(opened, mine)) return stored;
  if (!isArrayOfObjects([opened, mine, stored])) return mine;
  const versions = [opened, mine, stored] as Record<string, unknown>[];
  const changes = Object.keys({ ...versions[0], ...versions[1] }).flatMap((name) => {
    const [before, now, theirs] = versions.map((version) => version[name]);
    // Editors complete what some clients leave out.
    if (isBlank(before) ? isBlank(now) : isEqual(before, now)) return [];
    return [[name, isEqual(before, theirs) ? now : mergeProperty(name, before, now, theirs)]];
  });
  return { ...stored, ...Object.fromEntries(changes) };
}

/**
 * A three-way merge: applies what this member added, removed, changed or moved since `opened` to the stored list, so
 * that concurrent changes by others are kept. An entry removed by others is only kept if this member has changed it. For
 * the lines of a text, see `mergeLines`.
 */
export function mergeLists<T>(
  opened: readonly T[],
  mine: readonly T[],
  stored: readonly T[],
  keyOf: (entry: T) => Key,
  mergeProperty = keepMine,
): T[] {
  const [before, own, theirs] = [opened, mine, stored].map((list) => addKeys(list, keyOf)) as [
    Keyed<T>[],
    Keyed<T>[],
    Keyed<T>[],
  ];
  const [openedByKey, mineByKey, storedByKey] = [before, own, theirs].map(
    (list) => new Map(list.map(({ key, entry }) => [key, entry])),
  ) as [Map<Key, T>, Map<Key, T>, Map<Key, T>];

  const isKept = ({ key, entry }: Keyed<T>) => {
    if (storedByKey.has(key)) return mineByKey.has(key) || !openedByKey.has(key);
    return mineByKey.has(key) && !isEqual(openedByKey.get(key), entry);
  };
  const keptMine = own.filter(isKept);
  const keptStored = theirs.filter(isKept);

  const orderOf = (list: readonly Keyed<T>[], other: Map<Key, T>) =>
    list.map(({ key }) => key).filter((key) => other.has(key));
  const isMoved = !isEqual(orderOf(before, mineByKey), orderOf(own, openedByKey));
  const merged = isMoved ? insertMissing(keptMine, keptStored) : insertMissing(keptStored, keptMine);

  return merged.map(({ key, entry }) =>
    mineByKey.has(key)
      ? mergeEntry(openedByKey.get(key), mineByKey.get(key)!, storedByKey.get(key), mergeProperty)
      : entry,
  );
}
