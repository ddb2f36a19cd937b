/*
 * Checks how typed texts become stored numbers, first as complete texts and then key by key as an
 * input would receive them. In the results, null means nothing was entered and undefined means the
 * text is invalid.
 */
import { expect, test } from 'vitest';
import { acceptNumberText, type NumberShape } from './acceptNumberText';
import { readCount, readFieldNumber, readAnyNumber } from './readFieldNumber';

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
  ['12.', '12'],
  ['$3,500', '3500'],
  ['-€1,234.50', '-1234.50'],
  ['12.5 %', '12.5'],
  ['\u202a1\u00a0500\u202c', '1500'],
])('reads "%s" as %s', (text, number) => {
  // A lone comma before exactly three digits groups thousands in "1,500", but after a leading 0 it
  // is a decimal sign, as in "-0,125".
  expect(readAnyNumber(text)).toBe(number);
});

test.each([
  ['1,000', '1000'],
  ['', null],
  ['1,5', undefined],
  ['-7', undefined],
  ['a week', undefined],
])('reads "%s" as %s days', (text, number) => {
  expect(readCount(text)).toBe(number);
});

/** What an input holds after each key; a refused key leaves the text as it was. */
function typeKeys(keys: string, shape: NumberShape): string {
  return [...keys].reduce((held, key) => acceptNumberText(held + key, shape) ?? held, '');
}

// The number of decimals settles what a comma means: "1,234" is stored as 1234 with two decimals
// and as 1.234 with three.
test.each([
  ['1234', 0, '1234'],
  ['12.50', 0, '12'],
  ['1234.567', 0, '1234'],
  ['1,234', 0, '1234'],
  ['1,234,567', 0, '1234567'],
  ['12,5', 0, undefined],
  ['1,234', 2, '1234'],
  ['1,234.50', 2, '1234.50'],
  ['1234.567', 2, '1234.56'],
  ['12,50', 2, '12.50'],
  ['1,234', 3, '1.234'],
  ['1,234.5', 3, '1234.5'],
  ['12,', 2, '12'],
  ['-', 2, null],
  ['-7 ', 2, '-7'],
  ['', 2, null],
])('"%s" typed key by key into a field with %i decimals is stored as %s', (keys, decimalScale, stored) => {
  const shape = { decimalScale, allowNegative: true };
  // Trailing signs and separators are dropped before reading, so "12," gives 12 and a lone "-"
  // gives null.
  expect(readFieldNumber(typeKeys(keys, shape), shape)).toBe(stored);
});
