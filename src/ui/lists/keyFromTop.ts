/**
 * Makes the `keyExtractor` of a `FlashList` in which rows can appear above others, because they are newer or a search finds
 * more. The list keeps its first visible row in place, so at its top the others would stay out of view: there, it keeps
 * whatever row is the first.
 */
export function keyFromTop<Item>(keyOf: (item: Item) => string) {
  return (item: Item, index: number) => (index === 0 ? 'top' : keyOf(item));
}
