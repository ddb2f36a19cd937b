/*
 * Turns the first and last visible day into a header text, reading both moments in the member's
 * time zone. The mode decides between a month, a single day and a span.
 */
import { CalendarViewType } from '@/fields/dates/CalendarViewType';
import { dateFormat } from '@/fields/dates/getDateFormat';
import { todayAtTimeZone, utcStringIntoZonedDate } from '@/fields/dates/timeZone';
import type { CalendarMode } from './calendarModes';

/** The text of the visible days. Years are left out where they are clear. */
export function getFormattedDateRange(mode: CalendarMode, dateRange: readonly Date[]): string {
  const first = utcStringIntoZonedDate(dateRange[0]);
  const last = utcStringIntoZonedDate(dateRange.at(-1));
  const [firstYear, lastYear] = [first.getFullYear(), last.getFullYear()];
  const isSameYear = firstYear === lastYear;
  // A range across New Year does not count as this year, so both of its ends show their year.
  const isThisYear = isSameYear && firstYear === todayAtTimeZone().getFullYear();
  if (mode === CalendarViewType.month) return dateFormat(first, isThisYear ? 'MMMM' : 'MMMM yyyy');
  if (mode === CalendarViewType.day) {
    return dateFormat(first, isThisYear ? 'iiii, MMM d' : 'iiii, MMM d, yyyy');
  }
  // In 2024, a week of 2022 becomes "Dec 25, 2022 - Dec 31": the end repeats no year.
  const start = dateFormat(first, isThisYear ? 'MMM d' : 'MMM d, yyyy');
  return `${start} - ${dateFormat(last, isSameYear ? 'MMM d' : 'MMM d, yyyy')}`;
}
