/*
 * Pins how typed distances are read: a comma may mark decimals or thousands, an empty text gives
 * 0, and an unfinished number passes the character check.
 */
import { expect, test } from 'vitest';
import { isDistanceText, readDistance } from './readDistance';

test.each([
  ['1.5', 1.5],
  ['1,5', 1.5],
  ['1,500', 1500],
  ['2,500.5', 2500.5],
  ['1 000', 1000],
  ['5.', 5],
  ['', 0],
  ['.', undefined],
  ['1.5.', undefined],
])('reads "%s" as %s', (typed, distance) => {
  expect(isDistanceText(typed)).toBe(true);
  expect(readDistance(typed)).toBe(distance);
});

test.each(['-1', '5km', '1e3'])('refuses "%s"', (typed) => {
  expect(isDistanceText(typed)).toBe(false);
});
