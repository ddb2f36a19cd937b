/*
 * Opens a short list with followRows, follows it to a second state and compares the keys, since an
 * input belongs to its key and not to its place.
 */
import { expect, test } from 'vitest';
import { followRows } from './useRowKeys';

test.each([
  { change: 'a letter is typed', before: 'a b c', after: 'a bx c', keys: [0, 1, 2] },
  { change: 'the first one is removed', before: 'a b c', after: 'b c', keys: [1, 2] },
  { change: 'one is added', before: 'a b', after: 'a b c', keys: [0, 1, 2] },
  { change: 'others replace the first one', before: 'a b', after: 'x b', keys: [0, 1] },
  {
    change: 'others replace the first one, and the typed one moves up',
    before: 'a b',
    after: 'b x',
    keys: [1, 2],
  },
  { change: 'others put one in front', before: 'a b', after: 'x a b', keys: [2, 0, 1] },
  { change: 'they are sorted', before: 'c a b', after: 'a b c', keys: [1, 2, 0] },
  { change: 'the first of two equal ones is edited', before: 'a a', after: 'ax a', keys: [0, 1] },
])('an input stays with its text when $change', ({ before, after, keys }) => {
  // Opening from no rows hands out 0, 1, 2 in order, so an expected key names the place where a
  // text started. In "x a b" the 2 is the next unused number.
  const opened = followRows({ texts: [], keys: [], nextKey: 0 }, before.split(' '));
  expect(followRows(opened, after.split(' ')).keys).toEqual(keys);
});
