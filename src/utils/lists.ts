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

/** Counts up from `start`, or down from its negative. */
export function createArray(length: number, start = 1, negative = false): number[] {
  return Array.from({ length }, (_, index) => (negative ? 0 - (start + index) : start + index));
}

export function hasAllOf<T>(list: readonly T[], wanted: readonly T[]): boolean {
  return wanted.every((item) => list.includes(item));
}

export function hasAnyOf<T>(list: readonly T[], wanted: readonly T[]): boolean {
  return wanted.some((item) => list.includes(item));
}

/** Compares by JSON: for small settings only, too slow for lists of records. */
export function isEqual(a: unknown, b: unknown): boolean {
  return a === b || JSON.stringify(a) === JSON.stringify(b);
}

export function makeDictionary<T extends object>(list: readonly T[], key: keyof T): Record<string, T> {
  return Object.fromEntries(list.map((item) => [String(item[key]), item]));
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

/** Copies the whole list: fine for a single update; merge a batch through a Map instead. */
export function upsertArray<T>(list: readonly T[], item: T, key: keyof T): T[] {
  if (!list.some((entry) => entry[key] === item[key])) return [...list, item];
  return list.map((entry) => (entry[key] === item[key] ? item : entry));
}
