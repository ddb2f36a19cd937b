/** Whether the text contains the search text, ignoring case; never so when either is not a text. */
export function includeEquivalent(text: unknown, search: unknown): boolean {
  return (
    typeof text === 'string' &&
    typeof search === 'string' &&
    text.toLowerCase().includes(search.toLowerCase())
  );
}

/** Whether both are texts and the same, ignoring case. */
export function includeEqualLowerCase(a: unknown, b: unknown): boolean {
  return typeof a === 'string' && typeof b === 'string' && a.toLowerCase() === b.toLowerCase();
}
