import { i18n } from '@/i18n/i18n';
import { formatWallClock } from './formatWallClock';
import { getTimePattern } from './getDateFormat';
import { asWallClock, todayAtTimeZone, utcStringIntoZonedDate } from './timeZone';
import type { WallClock, WallClockText } from './WallClock';

/**
 * A time of day is stored as the UTC text "HH:mm:ss", sometimes behind a date. Members see it as it
 * stands; only `getTimeDisplay` moves it into a time zone.
 */
export type TimeOfDay = string | null | undefined;

function singleTime(value: unknown): string {
  const single = Array.isArray(value) ? value.flat(Infinity)[0] : value;
  return typeof single === 'string' ? single : '';
}

/** The minutes since midnight; not a number when there is no time to read. */
export function getMinutesOfDay(value: unknown): number {
  const [, hours, minutes] = /(?:^|T)(\d{2}):(\d{2})/.exec(singleTime(value)) ?? [];
  return Number(hours) * 60 + Number(minutes);
}

/** A date with its UTC time of day replaced; without a value, the present moment. */
function setTimeToDate(value: unknown, base = new Date()): Date {
  if (!singleTime(value)) return new Date();
  return new Date(new Date(base).setUTCHours(0, getMinutesOfDay(value), 0, 0));
}

/** The time of day as it is stored. */
export function formatTime(value: unknown, is12hFormat: boolean) {
  return formatWallClock(asWallClock(setTimeToDate(value)), getTimePattern(is12hFormat), i18n.language);
}

/** The time of day, by default the present one, as the clock of a zone shows it. */
export function getTimeDisplay(
  value: unknown,
  is12hFormat: boolean,
  timeZone?: string,
  language = i18n.language,
) {
  const reading = utcStringIntoZonedDate(setTimeToDate(value), timeZone);
  return formatWallClock(reading, getTimePattern(is12hFormat), language);
}

/** The time on the date that the value names, else on today's. */
function getValidTime(value: string): WallClock {
  return asWallClock(/^\d{2}:/.test(value) ? setTimeToDate(value) : value);
}

export function getFormattedTime(value: TimeOfDay, is12hFormat: boolean) {
  return value ? formatWallClock(getValidTime(value), getTimePattern(is12hFormat), i18n.language) : '';
}

/** What a time wheel starts at: the stored time, else the present one of the member's clock. */
export function timeToUtcDate(value: TimeOfDay): WallClockText {
  return (value ? getValidTime(value) : todayAtTimeZone()).toISOString();
}
