import { expect, test } from 'vitest';
import { cleanDistance, readDistance } from './readDistance';

test.each([
  ['1.5', '1.5', 1.5],
  ['1,5', '1.5', 1.5],
  ['', '', 0],
  ['.', '.', null],
  [',', '.', null],
  ['5.', '5.', 5],
])('accepts "%s"', (typed, text, distance) => {
  expect(cleanDistance(typed)).toBe(text);
  expect(readDistance(text)).toBe(distance);
});

test.each(['-1', '1.5.', '1,5,', '1.5,', '1 000', '5km', '1e3'])('refuses "%s"', (typed) => {
  expect(cleanDistance(typed)).toBeUndefined();
});
