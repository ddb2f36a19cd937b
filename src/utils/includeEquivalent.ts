import { toSearchText } from './search';

/** Whether the text contains the search text, compared as searches do; false when either is not a string. */
export function includeEquivalent(text: unknown, search: unknown): boolean {
  return (
    typeof text === 'string' &&
    typeof search === 'string' &&
    toSearchText(text).includes(toSearchText(search))
  );
}

/** Whether both are strings and equal, compared as searches do. */
export function includeEqualLowerCase(a: unknown, b: unknown): boolean {
  return typeof a === 'string' && typeof b === 'string' && toSearchText(a) === toSearchText(b);
}
