import type { CalendarEventModel } from '@/fields/dates/CalendarEventModel';
import { getLastDay } from '@/fields/dates/calendarEvents';
import { startOfDayUtc, utcStringIntoZonedDate } from '@/fields/dates/timeZone';

const DAY = 24 * 60 * 60 * 1000;

/** A day in the member's time zone, as midnight UTC in epoch milliseconds: see `startOfDayUtc`. */
export type DayStart = number;

/** The visible part of an event: positions in a list of consecutive days. */
export interface DaySpan {
  first: number;
  last: number;
}

/** The days that the moments of a date range stand for. */
export function getDays(dateRange: readonly Date[]): DayStart[] {
  return dateRange.map((moment) => startOfDayUtc(utcStringIntoZonedDate(moment)));
}

/** The first and last of the given days that an event covers; undefined when it covers none. */
export function getDaySpan(event: CalendarEventModel, days: readonly DayStart[]): DaySpan | undefined {
  const [start, end] = [startOfDayUtc(event.fromDate.date), getLastDay(event)];
  const first = Math.max(0, (Math.min(start, end) - days[0]!) / DAY);
  const last = Math.min(days.length - 1, (Math.max(start, end) - days[0]!) / DAY);
  return first <= last ? { first, last } : undefined;
}

/** The events of each of the days. An event of several days is in several lists. */
export function fileByDay(
  events: readonly CalendarEventModel[],
  days: readonly DayStart[],
): CalendarEventModel[][] {
  const filed: CalendarEventModel[][] = days.map(() => []);
  for (const event of events) {
    const span = getDaySpan(event, days);
    if (span) for (let day = span.first; day <= span.last; day++) filed[day]!.push(event);
  }
  return filed;
}
