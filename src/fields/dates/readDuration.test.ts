import { expect, test } from 'vitest';
import { readDuration } from './readDuration';

test.each([
  ['1h 30m', 5400],
  ['1.5h', 5400],
  ['2 days 4 hours', 187_200],
  ['\u202a2h 30m\u202c ', 9000], // copied, with marks for the direction of writing
  ['1:30h', undefined],
  ['1/2 hour', undefined],
  ['', null],
  ['  ', null],
  ['0', null],
  ['٠', null],
  ['0h', null],
  ['90', undefined], // ambiguous: minutes or seconds
  ['2h 30', undefined],
  ['soon', undefined],
])('"%s" is %s', (text, seconds) => {
  expect(readDuration(text)).toBe(seconds);
});
