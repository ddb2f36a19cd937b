import type { DateValue } from '@/fields/dates/DateValue';
import {
  getTime,
  preciseToday,
  resetTime,
  serverToLocalDate,
  todayAtTimeZone,
  zonedStringIntoUTCDate,
} from '@/fields/dates/timeZone';
import type { WallClockText } from '@/fields/dates/WallClock';

type PartialDateValue = Partial<DateValue> | null | undefined;

/** The date that the calendar highlights and the time on the time button; defaults to the current minute. */
export function getDisplayDate(value: PartialDateValue): WallClockText {
  if (value?.date && !Number.isNaN(getTime(value.date))) {
    return serverToLocalDate(value.date, value.include_time).toISOString();
  }
  // Without seconds, which are not displayed: the time between two ends is the one that is shown.
  const now = todayAtTimeZone();
  now.setUTCSeconds(0, 0);
  return now.toISOString();
}

/** Combines a day with the displayed time, as a UTC date. */
function concatenateTimeAndChosenDate(day: string, displayDate: WallClockText) {
  return zonedStringIntoUTCDate(`${day.split('T')[0]}T${displayDate.split('T')[1]}`).toISOString();
}

/** The day at the current time in the member's time zone; without a day, now. */
export function getDateWithZonedTime(day: string | null | undefined) {
  return day ? concatenateTimeAndChosenDate(day, todayAtTimeZone().toISOString()) : preciseToday();
}

/** Moves a value to another day and keeps its time. */
export function pickDay<T extends Partial<DateValue>>(value: T, day: string) {
  return {
    ...value,
    date: value.include_time ? concatenateTimeAndChosenDate(day, getDisplayDate(value)) : resetTime(day),
  };
}

/** Adds the current time to a value, or removes its time. */
export function toggleTime(value: PartialDateValue): DateValue {
  return value?.include_time
    ? { date: resetTime(getDisplayDate(value)), include_time: false }
    : { date: getDateWithZonedTime(value?.date), include_time: true };
}

/**
 * Sets the time of a displayed date.
 *
 * @param isTimeInUTC whether to convert the result from the member's time zone to UTC; otherwise the time is
 * written as is
 */
export function formatDateWithTime(
  displayDate: WallClockText,
  minutes: number,
  isTimeInUTC: boolean,
): string {
  const date = new Date(displayDate);
  // Seconds are not displayed: keep them unless the time changes.
  if (minutes !== getShownMinutes(displayDate)) date.setUTCHours(0, minutes, 0, 0);
  return (isTimeInUTC ? zonedStringIntoUTCDate(date.toISOString()) : date).toISOString();
}

export function getShownMinutes(displayDate: WallClockText) {
  const date = new Date(displayDate);
  return date.getUTCHours() * 60 + date.getUTCMinutes();
}
