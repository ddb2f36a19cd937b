/*
 * Checks which rows are drawn for a given scroll position, both at rest and during scrolling, and
 * the offset lookup beneath both. Most cases share one list of equal rows, so an expected index is
 * an offset divided by 84.
 */
import { describe, expect, test } from 'vitest';
import { findRowAt, getRowTops, getRowWindow, moveRowWindow, RESTING } from './rowWindow';

const tops = getRowTops(Array.from({ length: 10_000 }), () => 84);

describe('of 10,000 rows, those rendered when the list is idle', () => {
  // At the top, 600 + 1200 = 1800 falls in row 21, so the exclusive end is 22. At a height of 2000
  // the margin shrinks to (3600 - 2000) / 2 = 800.
  test.each([
    { name: 'at the top', offset: 0, height: 600, first: 0, last: 22 },
    { name: 'in the middle', offset: 420_000, height: 600, first: 4985, last: 5022 },
    { name: 'at the end', offset: 839_400, height: 600, first: 9978, last: 10_000 },
    { name: 'after the list became shorter', offset: 2_000_000, height: 600, first: 9978, last: 10_000 },
    { name: 'on a tall screen', offset: 420_000, height: 2000, first: 4990, last: 5034 },
  ])('$name', ({ offset, height, first, last }) => {
    expect(getRowWindow(tops, { offset, height }, RESTING)).toEqual({ first, last });
  });
});

describe('the rows rendered while scrolling, after 0 to 22', () => {
  // At 1700, rows 16 to 31 are needed, but drawn rows are kept back to 1700 - 1200 = 500, which is
  // in row 5.
  test.each([
    { name: 'a little: the same', offset: 100, first: 0, last: 22 },
    { name: 'further: one more at the end', offset: 1000, first: 0, last: 23 },
    { name: 'far: without those far behind', offset: 1700, first: 5, last: 31 },
    { name: 'a jump: only the visible rows', offset: 420_000, first: 5000, last: 5008 },
  ])('$name', ({ offset, first, last }) => {
    const sight = { offset, height: 600 };
    expect(moveRowWindow({ first: 0, last: 22 }, tops, sight)).toEqual({ first, last });
  });
});

test('finds rows of different heights by their offset', () => {
  const mixed = getRowTops([38, 84, 84, 38], (height) => height);
  const offsets = [0, 37, 38, 121, 122, 206, 240];
  expect(offsets.map((offset) => findRowAt(mixed, offset))).toEqual([0, 0, 1, 1, 2, 3, 3]);
});

test('an empty list has no rows', () => {
  // The lone top is 0, so the end is capped at 0 and no row is read.
  const sight = { offset: 0, height: 600 };
  expect(getRowWindow([0], sight, RESTING)).toEqual({ first: 0, last: 0 });
});
