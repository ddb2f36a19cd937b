/*
 * Checks how typed texts become stored numbers, with null for an empty text and undefined for an
 * invalid one.
 */
import { expect, test } from 'vitest';
import { readCount, readNumber } from './readNumber';

test.each([
  ['1,5', '1.5'],
  ['1,500', '1500'],
  ['-1,234,567.25', '-1234567.25'],
  ['12,34,567', '1234567'], // as in India
  [',500', '.500'],
  ['0,1234', '0.1234'],
  ['-0,125', '-0.125'],
  [' 12 ', '12'],
  ['', null],
  ['abc', undefined],
  ['1.500,25', '1500.25'],
  ['-', undefined],
])('reads "%s" as %s', (text, number) => {
  expect(readNumber(text)).toBe(number);
});

// Counts must be whole: `1,5` is read as `1.5` and then refused, as is `-7` for its sign.
test.each([
  ['1,000', '1000'],
  ['', null],
  ['1,5', undefined],
  ['-7', undefined],
  ['a week', undefined],
])('reads "%s" as %s days', (text, number) => {
  expect(readCount(text)).toBe(number);
});
