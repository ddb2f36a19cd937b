/*
 * Checks how stored amounts are turned into editable ones and where the slider stands for values
 * outside its range.
 */
import { expect, test } from 'vitest';
import { formatNumericField, normalizeSliderValue } from './numericValues';

test.each([
  ['12.00', '12'],
  ['12.', '12'],
  ['12.50', '12.50'],
  ['-3', '-3'],
  [7, 7],
  [null, null],
])('%s is edited as %s', (value, edited) => {
  expect(formatNumericField(value)).toBe(edited);
});

// A lone "-" parses to NaN, which must not reach the clamping.
test.each([
  [25, 20],
  [5, 10],
  [15, 15],
  ['-', undefined],
  ['', undefined],
  [null, undefined],
])('the slider from 10 to 20 shows %s at %s', (value, position) => {
  expect(normalizeSliderValue(value, 10, 20)).toBe(position);
});
