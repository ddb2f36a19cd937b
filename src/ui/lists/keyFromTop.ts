/**
 * The `keyExtractor` of a `FlashList` whose newest rows come first. The list keeps its first visible row in place, so at its
 * top, rows added above would stay out of view: there, it keeps whatever row is the first.
 */
export function keyFromTop({ key }: { key: string }, index: number): string {
  return index === 0 ? 'top' : key;
}
