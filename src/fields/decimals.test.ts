import { expect, test, vi } from 'vitest';
import {
  formatAmount,
  formatDecimal,
  formatNumber,
  formatPercent,
  getFormattedDecimalValue,
} from './decimals';

test('displayed values are rounded and have a unit', () => {
  const params = { precision: 2, separator: true };
  expect(formatPercent('12.567', params)).toBe('12.57 %');
  expect(formatNumber('1234.567', { ...params, suffix: ' km' })).toBe('1,234.57 km');
  expect(formatAmount('-1234.567', params, '€')).toBe('-€1,234.57');
  expect(formatAmount('1234.5', {}, '€')).toBe('€1,235');
  expect(['', null, 'abc', undefined].map((value) => formatPercent(value, params))).toEqual(['', '', '', '']);
});

test.each([
  ['9007199254740993', {}, '9007199254740993'],
  ['9007199254740993', { decimals: 2 }, '9007199254740993.00'],
  ['-12345678901234567890.12', { hasSeparator: true }, '-12,345,678,901,234,567,890.12'],
  ['12345678901234567890.1250', { hasSeparator: true, decimals: 2 }, '12,345,678,901,234,567,890.13'],
  ['99999999999999999.5', { decimals: 0 }, '100000000000000000'],
  ['0.01234567890123456789', { decimals: 3 }, '0.012'],
  ['-0.00000000000000001', { decimals: 2 }, '0.00'],
])('%s with %j keeps all of its digits: %s', (value, format, expected) => {
  expect(formatDecimal(value, format)).toBe(expected);
});

test('ties are rounded up, also where the engine rounds them to even, as on iPhones', () => {
  const { NumberFormat } = Intl;
  vi.spyOn(Intl, 'NumberFormat').mockImplementation(function (locale, options) {
    return new NumberFormat(locale, { ...options, roundingMode: 'halfEven' });
  });
  // Formats for two decimals have been created by now.
  expect(formatNumber(4.25, { precision: 1 })).toBe('4.3');
  expect(formatPercent('-0.0625', { precision: 3 })).toBe('-0.063 %');
  expect(formatAmount('12345.00005', { precision: 4 }, '€')).toBe('€12,345.0001');
  vi.restoreAllMocks();
});

test.each([
  ['1234567.891', { thousandSeparator: true }, '1,234,567.89'],
  ['1234567.891', {}, '1234567.89'],
  ['0.999', {}, '0.99'], // truncated, not rounded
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
