import { describe, expect, test } from 'vitest';
import { findRowAt, getRowTops, getRowWindow } from './rowWindow';

const tops = getRowTops(Array.from({ length: 10_000 }), () => 84);

describe('the rows to draw of 10,000', () => {
  test.each([
    { name: 'at the top', offset: 0, height: 600, first: 0, last: 22 },
    { name: 'in the middle', offset: 420_000, height: 600, first: 4985, last: 5022 },
    { name: 'at the end', offset: 839_400, height: 600, first: 9978, last: 10_000 },
    { name: 'after the list became shorter', offset: 2_000_000, height: 600, first: 9978, last: 10_000 },
    { name: 'on a high screen', offset: 420_000, height: 2000, first: 4990, last: 5034 },
  ])('$name', ({ offset, height, first, last }) => {
    expect(getRowWindow(tops, { offset, height })).toEqual({ first, last });
  });
});

test('rows of different heights are found by where they begin', () => {
  const mixed = getRowTops([38, 84, 84, 38], (height) => height);
  expect([0, 37, 38, 121, 122, 206, 240].map((offset) => findRowAt(mixed, offset))).toEqual([
    0, 0, 1, 1, 2, 3, 3,
  ]);
});

test('an empty list has no rows', () => {
  expect(
    getRowWindow(
      getRowTops([], () => 1),
      { offset: 0, height: 600 },
    ),
  ).toEqual({
    first: 0,
    last: 0,
  });
});
