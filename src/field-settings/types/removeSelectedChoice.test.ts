/*
 * Checks which statuses are left after a removal and which of them is complete. `read` and `write`
 * turn short strings into statuses and back, so that a case fits on one line; a space stands for a
 * status without a label.
 */
import { expect, test } from 'vitest';
import { removeSelectedChoice } from './removeSelectedChoice';

/** Statuses by their letters, the complete ones in upper case. */
const read = (letters: string) =>
  [...letters].map((letter) => ({
    label: letter.trim(),
    value: letter.toLowerCase(),
    is_complete: letter !== letter.toLowerCase(),
  }));
const write = (statuses: readonly { value: string; is_complete?: boolean | null }[]) =>
  statuses.map(({ value, is_complete }) => (is_complete ? value.toUpperCase() : value)).join('');

// When the only complete status goes, the one that moves into its place takes over: c in "aBc". In
// "abC" nothing follows index 2, so the last one left, b, does.
test.each([
  { before: 'a', removed: 'a', after: 'a' },
  { before: 'aBc', removed: 'b', after: 'aC' },
  { before: 'abC', removed: 'c', after: 'aB' },
  { before: 'abC', removed: 'a', after: 'bC' },
  { before: 'ABc', removed: 'a', after: 'Bc' },
  { before: 'abc', removed: 'a', after: 'Bc' },
  { before: 'ab ', removed: ' ', after: 'ab' },
])('$before without $removed', ({ before, removed, after }) => {
  expect(write(removeSelectedChoice(read(before), read(removed)[0]!))).toBe(after);
});
