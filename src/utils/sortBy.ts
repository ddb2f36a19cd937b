export type SortKey = string | number | null | undefined;

/** Numbers before strings, strings by character code, missing keys last. */
function compareKeys(a: SortKey, b: SortKey): number {
  if (a == null || b == null) return Number(a == null) - Number(b == null);
  if (typeof a !== typeof b) return typeof a === 'number' ? -1 : 1;
  if (a === b) return 0;
  return a < b ? -1 : 1;
}

/** Returns a sorted copy; the sort is stable. The key of each item is computed once. */
export function sortBy<T>(list: readonly T[], getKey: (item: T) => SortKey): T[] {
  return list
    .map((item) => ({ item, key: getKey(item) }))
    .sort((a, b) => compareKeys(a.key, b.key))
    .map(({ item }) => item);
}
