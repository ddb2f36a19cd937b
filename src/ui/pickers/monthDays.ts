import { getTime, resetTime } from '@/fields/dates/timeZone';
import type { CalendarDay } from '@/fields/dates/WallClock';

const DAY = 24 * 60 * 60 * 1000;
const WEEKS = 6;

export interface CalendarMonth {
  year: number;
  /** 1 to 12 */
  month: number;
  day: number;
}

/** The day that the calendar passes to its press handler. */
export interface CalendarDayData extends CalendarMonth {
  dateString: CalendarDay;
  /** Midnight UTC of the day. */
  timestamp: number;
}

export function getDayData(timestamp: number): CalendarDayData {
  const date = new Date(timestamp);
  return {
    dateString: date.toISOString().slice(0, 10) as CalendarDay,
    timestamp,
    day: date.getUTCDate(),
    month: date.getUTCMonth() + 1,
    year: date.getUTCFullYear(),
  };
}

/** The first day of the month of a date string, or of a month that many months later. */
export function getMonthStart(day: string, later = 0): CalendarDayData {
  const date = new Date(getTime(resetTime(day)));
  return getDayData(Date.UTC(date.getUTCFullYear(), date.getUTCMonth() + later, 1));
}

/** The six full weeks around a month, so that the calendar's height is constant. */
export function getMonthWeeks(monthStart: number, firstDay: number): CalendarDayData[][] {
  const daysBefore = (new Date(monthStart).getUTCDay() - firstDay + 7) % 7;
  return Array.from({ length: WEEKS }, (_, week) =>
    Array.from({ length: 7 }, (_day, index) =>
      getDayData(monthStart + (week * 7 + index - daysBefore) * DAY),
    ),
  );
}
