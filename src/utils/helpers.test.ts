import { expect, test } from 'vitest';
import { getCopyName, getUniqueApplicationIndex, getUniqueCopyName } from './copyNames';
import { formatBytes } from './formatBytes';
import { getChanges } from './getChanges';
import { layOver } from './layOver';
import { createArray, isEqual, makeDictionary, upsertArray } from './lists';
import { capitalizeFirstLetters, getInitials } from './text';

test.each([
  ['Report', 'Report Copy'],
  ['Copy', 'Copy Copy'],
  ['Report Copy', 'Report Copy 1'],
  ['Report 2', 'Report 2 Copy'],
  ['Report Copy 1', 'Report Copy 2'],
  ['Report Copy 007', 'Report Copy 8'],
])('the copy of %j is %j', (name, copy) => {
  expect(getCopyName(name)).toBe(copy);
});

test.each([
  ['Report', [], 'Report Copy'],
  ['Report', ['Report', 'Report Copy'], 'Report Copy 1'],
  ['Report', ['Report Copy', 'Report Copy 1', 'Report Copy 2'], 'Report Copy 3'],
  ['Report', ['Report Copy', 'Report Copy 9', 'Report Copy 10'], 'Report Copy 11'],
  ['A (1) Copy 1', ['A (1) Copy 2', 'A (1) Copy 5'], 'A (1) Copy 6'],
  ['Report', ['Report Copy', 'Report Copy of mine 4'], 'Report Copy 1'],
  // No name is longer than 50 characters.
  [`Copy Shop ${'x'.repeat(40)}`, [], `Copy Shop ${'x'.repeat(32)} Copy`],
  [`${'x'.repeat(41)}🚀 to the moon`, [], `${'x'.repeat(41)} Copy`],
  [`${'x'.repeat(43)} Copy 9`, [], `${'x'.repeat(42)} Copy 10`],
])('%j among %j is copied as %j', (name, existing, copy) => {
  expect(getUniqueCopyName(name, existing)).toBe(copy);
});

test('a new table takes the first free number', () => {
  expect(getUniqueApplicationIndex(['Table 1', 'Table 2'], 'Table 0')).toBe(3);
  expect(getUniqueApplicationIndex(['Table 2'], 'Table 0')).toBe(1);
});

test('texts', () => {
  expect(capitalizeFirstLetters('hello  WORLD')).toBe('Hello  World');
  expect(getInitials('ada', 'lovelace')).toBe('AL');
  expect(getInitials(' ', 'b')).toBe('B');
  expect(getInitials('🦊fox', undefined)).toBe('🦊');
  expect(getInitials('किरण', '🇮🇳 Delhi')).toBe('कि🇮🇳');
  expect(getInitials('👩🏽‍💻 Devs', 'e\u0301lan')).toBe('👩🏽‍💻E\u0301');
});

test.each([
  [0, '0 Bytes'],
  [1023, '1023 Bytes'],
  [12_582_912, '12 MB'],
])('%j bytes are written as %j', (bytes, text) => {
  expect(formatBytes(bytes)).toBe(text);
});

test('what was cleared or removed is a change too', () => {
  const before = { name: 'Ann', about: 'Hello', age: 40 };
  expect(getChanges(before, { ...before, about: '', age: 0 })).toEqual({ about: '', age: 0 });
  const stored: object = { ...before, theirs: 1 };
  expect(layOver(stored, before, { name: 'Ann' })).toEqual({ name: 'Ann', theirs: 1 });
});

const day = (text: string) => new Date(`${text}T00:00:00.000Z`);

test.each([
  {
    what: 'keys in another order',
    a: { a: [{ b: 1, c: 2 }], d: 3 },
    b: { d: 3, a: [{ c: 2, b: 1 }] },
    equal: true,
  },
  { what: 'entries in another order', a: [1, 2], b: [2, 1], equal: false },
  { what: 'a missing key and undefined', a: { a: 1 }, b: { a: 1, b: undefined }, equal: true },
  { what: 'a missing key and null', a: { a: 1 }, b: { a: 1, b: null }, equal: false },
  { what: 'one key more', a: { a: 1 }, b: { a: 1, b: 0 }, equal: false },
  { what: 'no start of a range', a: [undefined, 1], b: [null, 1], equal: true },
  { what: 'two days', a: { on: day('2027-01-02') }, b: { on: day('2027-01-03') }, equal: false },
  { what: 'a date and its text', a: day('2027-01-02'), b: '2027-01-02T00:00:00.000Z', equal: true },
  { what: 'two invalid numbers', a: NaN, b: NaN, equal: true },
  { what: 'an empty list and an empty object', a: [], b: {}, equal: false },
])('isEqual: $what', ({ a, b, equal }) => {
  expect([isEqual(a, b), isEqual(b, a)]).toEqual([equal, equal]);
});

test('lists', () => {
  expect([createArray(3), createArray(3, 0, true)]).toEqual([
    [1, 2, 3],
    [0, -1, -2],
  ]);
  expect(
    makeDictionary(
      [
        { id: 1, x: 1 },
        { id: 1, x: 2 },
      ],
      'id',
    ),
  ).toEqual({ 1: { id: 1, x: 2 } });
  const list = [{ id: 1 }, { id: 2 }] as { id: number; x?: number }[];
  expect(upsertArray(list, { id: 2, x: 1 }, 'id')).toEqual([{ id: 1 }, { id: 2, x: 1 }]);
  expect(upsertArray(list, { id: 3 }, 'id')).toEqual([{ id: 1 }, { id: 2 }, { id: 3 }]);
});
