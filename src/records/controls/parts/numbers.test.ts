import { expect, test } from 'vitest';
import { acceptNumberText, toggleMinus } from './acceptNumberText';
import { formatReadOnly } from './formatReadOnly';

test.each([
  ['1234567.891', { precision: 2 }, '1,234,567.89'],
  ['1234567.891', { precision: 2, separator: false }, '1234567.89'],
  ['-123', {}, '-123'],
  ['-1234', {}, '-1,234'],
  ['5', { precision: 2 }, '5.00'],
  ['5.000', { precision: 2 }, '5.00'],
  ['1.5', { precision: 2 }, '1.5'], // only missing decimals become zeros
  ['1.567', { precision: 2 }, '1.56'], // cut, not rounded
  ['12.9', {}, '12'],
  ['0', {}, '0'],
])('%s is shown with %o as %s', (value, look, shown) => {
  expect(formatReadOnly(value, look)).toBe(shown);
});

test.each([
  ['1,5', { decimalScale: 2 }, '1.5'],
  ['1,5,0', { decimalScale: 2 }, undefined],
  ['1.555', { decimalScale: 2 }, undefined],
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

test('the minus goes on and off', () => {
  expect([toggleMinus(''), toggleMinus('-'), toggleMinus('12')]).toEqual(['-', '', '-12']);
});
