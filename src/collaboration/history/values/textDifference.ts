import diff from 'fast-diff';

/** -1 for text that was removed, 1 for text that was added, 0 for what both texts have. */
type Difference = [-1 | 0 | 1, string];

/** Comparing takes the square of this number. */
const MOST_PARTS = 5000;
/** What long texts are split into: words, and lines if there are too many words. */
const separators = [/(\s+)/, /(\n+)/];

/** The number of characters between the common beginning and the common end. */
function countChanged(previous: string, current: string): number {
  const shorter = Math.min(previous.length, current.length);
  let start = 0;
  while (start < shorter && previous[start] === current[start]) start++;
  let end = 0;
  while (end < shorter - start && previous.at(-1 - end) === current.at(-1 - end)) end++;
  return Math.max(previous.length, current.length) - start - end;
}

/**
 * Compares two texts by characters. Where more than some thousand characters differ, it compares words, or lines: less
 * precise, but still complete.
 */
export function getTextDifference(previous: string, current: string): Difference[] {
  if (countChanged(previous, current) <= MOST_PARTS) return diff(previous, current);
  for (const separator of separators) {
    const [before, after] = [previous.split(separator), current.split(separator)];
    if (Math.max(before.length, after.length) <= MOST_PARTS) return compareParts(before, after);
  }
  return [
    [-1, previous],
    [1, current],
  ];
}

/** Replaces each distinct part by one character, so that texts of such characters can be compared. */
function compareParts(before: readonly string[], after: readonly string[]): Difference[] {
  const parts = [...new Set([...before, ...after])];
  const characters = new Map(parts.map((part, index) => [part, String.fromCharCode(index)]));
  const encode = (list: readonly string[]) => list.map((part) => characters.get(part)).join('');
  return diff(encode(before), encode(after)).map(([kind, text]) => [
    kind,
    [...text].map((character) => parts[character.charCodeAt(0)]).join(''),
  ]);
}
