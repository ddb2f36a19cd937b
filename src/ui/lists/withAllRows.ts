/**
 * The rows in the order of a drop. The list for dragging names only those that it had when the drag began: others follow,
 * which are not mounted yet or have been mounted since.
 */
export function withAllRows<Item>(dropped: readonly Item[], all: readonly Item[]): Item[] {
  const sorted = new Set(dropped);
  return [...sorted, ...all.filter((item) => !sorted.has(item))];
}
