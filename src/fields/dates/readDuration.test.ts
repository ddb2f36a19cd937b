import { expect, test } from 'vitest';
import { readDuration } from './readDuration';

test.each([
  ['1h 30m', 5400],
  ['1.5h', 5400],
  ['2 days 4 hours', 187_200],
  ['', null],
  ['  ', null],
  ['90', undefined], // ambiguous: minutes or seconds
  ['2h 30', undefined],
  ['soon', undefined],
])('"%s" is %s', (text, seconds) => {
  expect(readDuration(text)).toBe(seconds);
});
