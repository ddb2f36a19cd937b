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

/** The date that the calendar marks and the clock that the time button shows; without a date, now. */
export function getDisplayDate(value: PartialDateValue): WallClockText {
  const isReadable = !!value?.date && !Number.isNaN(getTime(value.date));
  return (isReadable ? serverToLocalDate(value.date, value.include_time) : todayAtTimeZone()).toISOString();
}

/** The moment of a day at the time that is shown. */
function concatenateTimeAndChosenDate(day: string, displayDate: WallClockText) {
  return zonedStringIntoUTCDate(`${day.split('T')[0]}T${displayDate.split('T')[1]}`).toISOString();
}

/** The moment of a day at the present time of the member's clock; without a day, now. */
export function getDateWithZonedTime(day: string | null | undefined) {
  return day ? concatenateTimeAndChosenDate(day, todayAtTimeZone().toISOString()) : preciseToday();
}

/** A value moved to another day; its time stays. */
export function pickDay<T extends Partial<DateValue>>(value: T, day: string) {
  return {
    ...value,
    date: value.include_time ? concatenateTimeAndChosenDate(day, getDisplayDate(value)) : resetTime(day),
  };
}

/** A value with the present time added, or with its time taken away. */
export function toggleTime(value: PartialDateValue): DateValue {
  return value?.include_time
    ? { date: resetTime(getDisplayDate(value)), include_time: false }
    : { date: getDateWithZonedTime(value?.date), include_time: true };
}

/**
 * Sets the time of a shown date.
 *
 * @param isTimeInUTC whether the result is the moment at which the member's clock shows that time;
 * else the time is written as it stands
 */
export function formatDateWithTime(
  displayDate: WallClockText,
  minutes: number,
  isTimeInUTC: boolean,
): string {
  const date = new Date(displayDate);
  // Seconds are not shown: they stay only as long as the time does.
  if (minutes !== getShownMinutes(displayDate)) date.setUTCHours(0, minutes, 0, 0);
  return (isTimeInUTC ? zonedStringIntoUTCDate(date.toISOString()) : date).toISOString();
}

export function getShownMinutes(displayDate: WallClockText) {
  const date = new Date(displayDate);
  return date.getUTCHours() * 60 + date.getUTCMinutes();
}
