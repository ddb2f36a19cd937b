/*
 * Checks how far the quick-scroll thumb travels and which rows its two ends lead to, for long,
 * short and cramped lists.
 */
import { expect, test } from 'vitest';
import { getThumbRow, getThumbTravel } from './quickScroll';

const list = (dataLength: number, windowHeight: number) => ({ dataLength, rowHeight: 76, windowHeight });

// At 844 the track is 844 - 268 = 576, so the travel is 576 - 98 = 478.
test.each([
  { name: 'a phone', of: list(1000, 844), travel: 478, lastRow: 995 },
  { name: 'a phone in landscape', of: list(1000, 390), travel: 24, lastRow: 999 },
  { name: 'a window too low for a thumb', of: list(1000, 366), travel: undefined, lastRow: 0 },
  { name: 'a list that fits', of: list(7, 844), travel: undefined, lastRow: 0 },
])('$name', ({ of, travel, lastRow }) => {
  expect(getThumbTravel(of)).toBe(travel);
  expect(getThumbRow(of, 0)).toBe(0);
  // Far past the travel, so the share is clamped to 1.
  expect(getThumbRow(of, 5000)).toBe(lastRow);
});
