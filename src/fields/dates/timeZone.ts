import { getZoneOffset } from './getZoneOffset';
import { UserTimezone } from './UserTimezone';
import { WallClock, type CalendarDay, type Moment } from './WallClock';

const DAY = 24 * 60 * 60 * 1000;

type Absent = null | undefined | '';
type AnyDate = Date | string | number;

const userTimezone = () => UserTimezone.default().getUserTimezone();

const ISO_DATE =
  /^(\d{4}|[+-]\d{6})(-(0[1-9]|1[0-2])(-(0[1-9]|[12]\d|3[01]))?)?(T([01]\d|2[0-4]):[0-5]\d(:[0-5]\d(\.\d+)?)?(Z|[+-]\d\d:?\d\d)?)?$/;

/** Searching and sorting read the same date of a record several times in a row. */
let last = { text: '', time: Number.NaN };

/**
 * Epoch milliseconds; NaN for anything but ISO dates, since engines disagree about all others: for phones, "2026-13-01"
 * is in January 2027. Some strings from the server lack the "Z"; all are UTC.
 */
export function getTime(value: AnyDate): number {
  if (typeof value !== 'string') return Number(value);
  if (value !== last.text) last = { text: value, time: parseTime(value) };
  return last.time;
}

function parseTime(text: string): number {
  if (!ISO_DATE.test(text)) return Number.NaN;
  return Date.parse(!text.endsWith('Z') && /T[^+-]*$/.test(text) ? `${text}Z` : text);
}

/** Uses the UTC fields of the value as wall-clock time, without conversion. */
export function asWallClock(value: AnyDate): WallClock {
  return new WallClock(getTime(value));
}

/** Converts a moment, by default now, to the wall-clock time of a time zone, by default the member's. */
export function utcStringIntoZonedDate(moment?: Moment | Absent, timeZone = userTimezone()): WallClock {
  const time = moment ? getTime(moment) : Date.now();
  return new WallClock(time + getZoneOffset(timeZone, time));
}

/** Converts wall-clock time to a moment; without a value returns the current time. */
export function zonedStringIntoUTCDate(reading?: WallClock | string | null, timeZone = userTimezone()): Date {
  if (!reading) return new Date();
  const wall = getTime(reading);
  const before = getZoneOffset(timeZone, wall - DAY);
  const after = getZoneOffset(timeZone, wall + DAY);
  // At the end of daylight saving time an hour occurs twice: use the first. At its start one is skipped: move forward.
  const isAfterChange =
    getZoneOffset(timeZone, wall - before) !== before && getZoneOffset(timeZone, wall - after) === after;
  return new Date(wall - (isAfterChange ? after : before));
}

/** Converts a stored date for display: with a time to the member's time zone, without one to the plain day. */
export function serverToLocalDate(stored: Moment | Absent, includeTime = false): WallClock {
  if (!stored) return new WallClock(NaN);
  return includeTime ? utcStringIntoZonedDate(stored) : asWallClock(startOfDay(stored));
}

/** The inverse of `serverToLocalDate`. */
export function localToServerDate(shown: WallClock | string, includeTime = false): Date {
  return includeTime ? zonedStringIntoUTCDate(shown) : new Date(startOfDay(shown));
}

function startOfDay(value: AnyDate) {
  return Math.floor(getTime(value) / DAY) * DAY;
}

/** Midnight UTC of the value's day, in epoch milliseconds. */
export function startOfDayUtc(value: AnyDate | null | undefined) {
  return value ? startOfDay(value) : 0;
}

export function endOfDayUtc(value: AnyDate | null | undefined) {
  return value ? startOfDay(value) + DAY - 1 : 0;
}

/**
 * A stored date as a point in time: with its time, or without one at midnight UTC. If a time zone is given, the
 * wall-clock time there.
 */
export function getUtcDate(stored: Moment, includeTime: boolean | undefined, timeZone: string): WallClock;
export function getUtcDate(stored: Moment | WallClock, includeTime?: boolean): Date;
export function getUtcDate(stored: Moment | WallClock, includeTime = false, timeZone?: string): Date {
  if (timeZone) return utcStringIntoZonedDate(stored as Moment, timeZone);
  return new Date(includeTime ? getTime(stored) : startOfDay(stored));
}

/**
 * Shifts a date by a time zone's offset. With `toUtc`, midnight UTC becomes midnight in that time zone; otherwise
 * the date always moves forward, even in time zones west of UTC.
 */
export function getInvertedZonedDate(date: Date, toUtc = true, timeZone = userTimezone()): Date {
  const time = date.getTime();
  const offset = getZoneOffset(timeZone, time);
  return new Date(toUtc ? time - offset : time + Math.abs(offset));
}

/** Converts a calendar's day to a moment that is on the same day in the device's time zone. */
export function zonedDateDataIntoUTC({
  dateData,
  customDay,
}: {
  dateData: { year: number; month: number; day: number };
  customDay?: number;
}): Date {
  const midnight = new Date(Date.UTC(dateData.year, dateData.month - 1, customDay ?? dateData.day));
  return new Date(midnight.getTime() + Math.max(0, midnight.getTimezoneOffset()) * 60_000);
}

/** The current wall-clock time of the member. To store it as a day, use `resetTime`. */
export function todayAtTimeZone(): WallClock {
  return utcStringIntoZonedDate();
}

/** The current time as an ISO string. */
export function preciseToday() {
  return new Date().toISOString();
}

/** The UTC day of a value, by default today; an empty string for an invalid value. */
export function getDateWithoutTime(value?: AnyDate | null): CalendarDay {
  const date = asWallClock(value || Date.now());
  return (Number.isNaN(date.getTime()) ? '' : date.toISOString().slice(0, 10)) as string as CalendarDay;
}

/** The format in which days without a time are stored. */
export function resetTime(day: string) {
  return `${day.split('T')[0]}T00:00:00.000Z`;
}

function getRightEventInterval(first: AnyDate, second: AnyDate) {
  const [a, b] = [getTime(first), getTime(second)];
  return { start: Math.min(a, b), end: Math.max(a, b) };
}

export function isDateBetweenInterval(
  date?: AnyDate | null,
  first?: AnyDate | null,
  second?: AnyDate | null,
) {
  if (!date || !first || !second) return false;
  const { start, end } = getRightEventInterval(first, second);
  const time = getTime(date);
  return time >= start && time <= end;
}

/** Whether a due date has passed, or had passed when the record was completed. */
export function getIsOverdue(
  isCompleted: boolean | undefined,
  dueDate: string | Absent,
  includeTime: boolean | undefined,
  statusUpdatedOn?: string | null,
) {
  if (!dueDate) return false;
  const reference = utcStringIntoZonedDate(isCompleted ? statusUpdatedOn : undefined).getTime();
  return reference > (includeTime ? utcStringIntoZonedDate(dueDate).getTime() : endOfDayUtc(dueDate));
}
