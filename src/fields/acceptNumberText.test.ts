/*
 * Pins which partly typed numbers an input accepts, with undefined standing for a refused change,
 * and how the minus sign is toggled.
 */
import { expect, test } from 'vitest';
import { acceptNumberText, toggleMinus } from './acceptNumberText';

// With two decimals "1,5,0" is refused because a group before another comma needs three digits;
// seventeen ones exceed the sixteen digits allowed without separators.
test.each([
  ['1,5', { decimalScale: 2 }, '1,5'],
  ['1,5,0', { decimalScale: 2 }, undefined],
  ['1.555', { decimalScale: 2 }, undefined],
  ['1,2345', { decimalScale: 2 }, undefined],
  ['12.', {}, '12.'],
  ['12.5', {}, undefined],
  ['.5', { decimalScale: 2 }, undefined],
  ['-.5', { decimalScale: 2, allowNegative: true }, undefined],
  ['1'.repeat(17), {}, undefined],
  ['-', {}, undefined],
  ['-', { allowNegative: true }, '-'],
  ['-1.25', { decimalScale: 2, allowNegative: true }, '-1.25'],
  ['12a', {}, undefined],
  ['', {}, ''],
])('typing %s with %o leaves %s', (text, shape, held) => {
  expect(acceptNumberText(text, shape)).toBe(held);
});

test('adds and removes the minus sign', () => {
  expect([toggleMinus(''), toggleMinus('-'), toggleMinus('12')]).toEqual(['-', '', '-12']);
});
