/** A sorted copy. The key of each item is worked out once, and compared by character codes. */
export function sortByKey<Item>(items: readonly Item[], getKey: (item: Item) => string): Item[] {
  return items
    .map((item) => ({ item, key: getKey(item) }))
    .sort((a, b) => (a.key === b.key ? 0 : a.key < b.key ? -1 : 1))
    .map(({ item }) => item);
}
