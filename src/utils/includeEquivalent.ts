/** Whether the text contains the search text, ignoring case; false when either is not a string. */
export function includeEquivalent(text: unknown, search: unknown): boolean {
  return (
    typeof text === 'string' &&
    typeof search === 'string' &&
    text.toLowerCase().includes(search.toLowerCase())
  );
}

/** Whether both are strings and equal, ignoring case. */
export function includeEqualLowerCase(a: unknown, b: unknown): boolean {
  return typeof a === 'string' && typeof b === 'string' && a.toLowerCase() === b.toLowerCase();
}
