import { CalendarViewType } from '@/fields/dates/CalendarViewType';
import type { CalendarMode } from '../calendarModes';

/** The width of the column with the hours. */
export const HOURS_WIDTH = 50;
/** The height of a day at the normal text size. */
export const MIN_HEIGHT = 1200;
/** Narrower events show only their titles. */
export const NARROW = 90;
/** Narrower events leave their time to the grid. */
export const TIME_WIDTH = 180;

/** Every event keeps at least this share of the column's width. */
const LEAST_SHARE = 0.33;
const OVERLAP_OFFSET = 8;

const offsets: Partial<Record<CalendarMode, number>> = {
  [CalendarViewType.day]: 50,
  [CalendarViewType.threeDays]: 30,
  [CalendarViewType.week]: 10,
};

/** How far each of several events at the same time is inset: less when there are many. */
export function getOverlapOffset(mode: CalendarMode, columnWidth: number, highestOrder: number): number {
  const offset = offsets[mode] ?? OVERLAP_OFFSET;
  return Math.min(offset, ((1 - LEAST_SHARE) * columnWidth) / Math.max(highestOrder, 1));
}
