import { expect, test } from 'vitest';
import { i18n } from '@/i18n/i18n';
import type { FieldType } from '@/model/fields/FieldType';
import { canCompare, getComparisonDescription, getDifference, getDifferenceColor } from './comparison';
import { fitFontSize } from './fitFontSize';
import { getPercentageValue } from './getPercentageValue';

test.each([
  { current: 120, previous: 100, difference: 20, percentageDifference: 20, color: '#3EAC40' },
  { current: '80', previous: '100', difference: -20, percentageDifference: 20, color: '#FF5757' },
  { current: 0, previous: 100, difference: -100, percentageDifference: 100, color: '#FF5757' },
  { current: 50, previous: 0, difference: 50, percentageDifference: 100, color: '#3EAC40' },
  { current: 0, previous: 0, difference: 0, percentageDifference: 0, color: undefined },
  { current: 5, previous: -10, difference: 15, percentageDifference: 150, color: '#3EAC40' },
  { current: 4, previous: 3, difference: 1, percentageDifference: 33.33, color: '#3EAC40' },
])('$current after $previous', ({ current, previous, color, ...change }) => {
  expect(getDifference(current, previous)).toEqual(change);
  expect(getDifferenceColor(change.difference)).toBe(color);
});

test.each([
  ['avg', null, 36, false],
  ['min', 25, null, false],
  ['avg', 0, 36, true],
  ['sum', null, 36, true],
])('compares a figure (%s) of %s with %s: %s', (functionType, current, previous, expected) => {
  expect(canCompare(functionType, current, previous)).toBe(expected);
});

test.each([
  ['weekly', 'last_vs_one_before', 20, 'For prior week'],
  ['weekly', 'last_vs_one_before', 0, 'No change for last week'],
  ['weekly', 'rolling_window', -1, 'For prior 7 days'],
  ['daily', 'rolling_window', 1, 'For prior 1 day'],
  ['monthly', 'rolling_window', 0, 'No change for last 30 days'],
  ['hourly', 'rolling_window', 1, ''],
  ['hourly', 'last_vs_one_before', 0, ''],
])('names the %s period of a %s after a change of %d', (period, window, difference, sentence) => {
  const params = { time_frame: { period, window } };
  expect(getComparisonDescription(params, difference, i18n.t)).toBe(sentence);
});

test.each<[number, number, FieldType, number]>([
  [50, 200, 'numberfield', 25],
  [300, 200, 'numberfield', 100],
  [5400, 3, 'durationfield', 50],
  [50, 0, 'numberfield', 0],
  [50, -200, 'numberfield', 0],
  [-50, 200, 'numberfield', 0],
  [50, Number('soon'), 'numberfield', 0],
])('%d of %d fill the bar of a %s', (value, goal, fieldType, percentage) => {
  expect(getPercentageValue(value, goal, fieldType)).toBe(percentage);
});

test('only a number that is too long for its line is smaller', () => {
  expect(fitFontSize('1,234', 46, 340)).toBe(46);
  expect(fitFontSize('$1,234,567,890.00', 46, 340)).toBeLessThan(46);
  expect(fitFontSize('', 46, 340)).toBe(46);
});
