import { expect, test } from 'vitest';
import { getFormattedDecimalValue } from './getFormattedDecimalValue';

test.each([
  ['1234567.891', { thousandSeparator: true }, '1,234,567.89'],
  ['1234567.891', {}, '1234567.89'],
  ['0.999', {}, '0.99'], // cut, not rounded
  ['12.5', { decimalScale: 0 }, '12'],
  ['-5', { allowNegative: false }, '5'],
  ['0', {}, '0'],
  [0, {}, ''],
  ['1-2', { isOnChange: true }, '-12'],
  ['12.', { isOnChange: true }, '12.'],
  ['12.', { isOnChange: true, decimalScale: 0 }, '12'],
  ['1,234', { isOnChange: true, thousandSeparator: true, maxLength: 3 }, '123'],
])('%s with %j is %j', (value, options, expected) => {
  expect(getFormattedDecimalValue(value, options)).toBe(expected);
});
