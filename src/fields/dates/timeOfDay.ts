import { isValid } from 'date-fns/isValid';
import { i18n } from '@/i18n/i18n';
import { formatWallClock } from './formatWallClock';
import { getTimePattern } from './getDateFormat';
import { asWallClock, todayAtTimeZone, utcStringIntoZonedDate } from './timeZone';
import type { WallClock, WallClockText } from './WallClock';

/**
 * A time of day is stored as a UTC string "HH:mm:ss", sometimes preceded by a date. It is shown as stored, without
 * conversion to a time zone; only `getTimeDisplay` converts it.
 */
export type TimeOfDay = string | null | undefined;

function singleTime(value: unknown): string {
  const single = Array.isArray(value) ? value.flat(Infinity)[0] : value;
  return typeof single === 'string' ? single : '';
}

/** Minutes since midnight; NaN when there is no valid time. */
export function getMinutesOfDay(value: unknown): number {
  const [, hours, minutes] = /(?:^|T)(\d{2}):(\d{2})/.exec(singleTime(value)) ?? [];
  return Number(hours) * 60 + Number(minutes);
}

/** Sets the UTC time of a date; without a value returns the current time. */
function setTimeToDate(value: unknown, base = new Date()): Date {
  if (!singleTime(value)) return new Date();
  return new Date(new Date(base).setUTCHours(0, getMinutesOfDay(value), 0, 0));
}

/** Formats the time of day as stored. */
export function formatTime(value: unknown, is12hFormat: boolean) {
  return formatWallClock(asWallClock(setTimeToDate(value)), getTimePattern(is12hFormat), i18n.language);
}

/** Formats the time of day, or the current time, converted to a time zone. */
export function getTimeDisplay(
  value: unknown,
  is12hFormat: boolean,
  timeZone?: string,
  language = i18n.language,
) {
  const reading = utcStringIntoZonedDate(setTimeToDate(value), timeZone);
  return formatWallClock(reading, getTimePattern(is12hFormat), language);
}

/** The time on the value's own date, or today if it has none. */
function getValidTime(value: string): WallClock {
  return asWallClock(/^\d{2}:/.test(value) ? setTimeToDate(value) : value);
}

export function getFormattedTime(value: TimeOfDay, is12hFormat: boolean) {
  return value ? formatWallClock(getValidTime(value), getTimePattern(is12hFormat), i18n.language) : '';
}

/** The initial value of a time picker: the stored time, or the current time in the member's time zone. */
export function timeToUtcDate(value: TimeOfDay): WallClockText {
  const time = value ? getValidTime(value) : undefined;
  return (time && isValid(time) ? time : todayAtTimeZone()).toISOString();
}
