import type { Day } from 'date-fns';
import { addDays } from 'date-fns/addDays';
import { getDaysInMonth } from 'date-fns/getDaysInMonth';
import { startOfMonth } from 'date-fns/startOfMonth';
import { startOfWeek } from 'date-fns/startOfWeek';
import { CalendarViewType } from './CalendarViewType';
import { utcStringIntoZonedDate, zonedStringIntoUTCDate } from './timeZone';
import type { Moment } from './WallClock';

export const DAY_MINUTES = 1440;
export const hours = Array.from({ length: 24 }, (_, hour) => hour);

/** The initial mode of a calendar report. */
export function getCalendarViewByState(storedMode: string | null | undefined): CalendarViewType {
  if (storedMode === CalendarViewType.year) return CalendarViewType.month;
  return (storedMode || CalendarViewType.week) as CalendarViewType;
}

/** The number of days by which the previous and next buttons move; month mode moves by months. */
export function modeToNum(mode: CalendarViewType) {
  switch (mode) {
    case CalendarViewType.day:
      return 1;
    case CalendarViewType.threeDays:
      return 3;
    case CalendarViewType.week:
    case CalendarViewType.list:
      return 7;
    default:
      throw new Error('undefined mode');
  }
}

/**
 * The visible days, each as a moment of that day in the member's time zone.
 *
 * @param count defaults to all days of the date's month
 * @param weekStartsOn 0 is Sunday; without it a range of up to seven days starts with the date itself
 */
export function getDateRange(date: Moment, count?: number, weekStartsOn?: number): Date[] {
  const reading = utcStringIntoZonedDate(date);
  const length = count ?? getDaysInMonth(reading);
  const first =
    length > 7
      ? startOfMonth(reading)
      : weekStartsOn === undefined
        ? reading
        : startOfWeek(reading, { weekStartsOn: weekStartsOn as Day });
  return Array.from({ length }, (_, index) => zonedStringIntoUTCDate(addDays(first, index)));
}

/** The vertical position of a moment in a day's column, in percent. */
export function getRelativeTopInDay(moment: Moment) {
  const reading = utcStringIntoZonedDate(moment);
  return (100 * (reading.getHours() * 60 + reading.getMinutes())) / DAY_MINUTES;
}
