/*
 * Checks the page and the jump of a looped carousel at whole, fractional and in-between offsets.
 */
import { expect, test } from 'vitest';
import { getLoopedPage } from './getLoopedPage';

// Three images, 200 wide: [copy of 3, 1, 2, 3, copy of 1].
test.each([
  { offset: 200, place: { page: 1 } },
  { offset: 390, place: { page: 2 } },
  { offset: 600, place: { page: 3 } },
  { offset: 799.6, place: { page: 1, jumpTo: 200 } },
  { offset: 0.3, place: { page: 3, jumpTo: 600 } },
  { offset: 20, place: { page: 1 } },
])('a carousel at $offset', ({ offset, place }) => {
  // Offset 799.6 is 0.4 pixels from the last copy, so it jumps; 20 rounds to entry 0 and is raised
  // to page 1.
  expect(getLoopedPage(offset, 200, 3)).toEqual(place);
});
