import { getZoneOffset } from './getZoneOffset';
import { UserTimezone } from './UserTimezone';
import { WallClock, type CalendarDay, type Moment } from './WallClock';

const DAY = 24 * 60 * 60 * 1000;

type Absent = null | undefined | '';
type AnyDate = Date | string | number;

const userTimezone = () => UserTimezone.default().getUserTimezone();

/** Epoch milliseconds. The server leaves the "Z" out of some texts; all are UTC. */
export function getTime(value: AnyDate): number {
  if (typeof value !== 'string') return Number(value);
  return Date.parse(!value.endsWith('Z') && /T[^+-]*$/.test(value) ? `${value}Z` : value);
}

/** A date with the UTC fields of the value, taken for a wall-clock reading as they stand. */
export function asWallClock(value: AnyDate): WallClock {
  return new WallClock(getTime(value));
}

/** What the clock of a zone shows at a moment, by default now in the member's zone. */
export function utcStringIntoZonedDate(moment?: Moment | Absent, timeZone = userTimezone()): WallClock {
  const time = moment ? getTime(moment) : Date.now();
  return new WallClock(time + getZoneOffset(timeZone, time));
}

/** The moment at which the member's clock shows the reading; without one, now. */
export function zonedStringIntoUTCDate(reading?: WallClock | string | null, timeZone = userTimezone()): Date {
  if (!reading) return new Date();
  const wall = getTime(reading);
  const before = getZoneOffset(timeZone, wall - DAY);
  const after = getZoneOffset(timeZone, wall + DAY);
  // An hour that is shown twice is taken the first time, one that is left out moves forward.
  const isAfterChange =
    getZoneOffset(timeZone, wall - before) !== before && getZoneOffset(timeZone, wall - after) === after;
  return new Date(wall - (isAfterChange ? after : before));
}

/** What is shown of a stored date: the calendar day, or with a time the member's clock. */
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

/** The first millisecond of the value's UTC day. */
export function startOfDayUtc(value: AnyDate | null | undefined) {
  return value ? startOfDay(value) : 0;
}

export function endOfDayUtc(value: AnyDate | null | undefined) {
  return value ? startOfDay(value) + DAY - 1 : 0;
}

/**
 * A stored date as a point in time: the moment itself when its time counts, else the start of its
 * UTC day. With a zone, what the clock there shows.
 */
export function getUtcDate(stored: Moment, includeTime: boolean | undefined, timeZone: string): WallClock;
export function getUtcDate(stored: Moment | WallClock, includeTime?: boolean): Date;
export function getUtcDate(stored: Moment | WallClock, includeTime = false, timeZone?: string): Date {
  if (timeZone) return utcStringIntoZonedDate(stored as Moment, timeZone);
  return new Date(includeTime ? getTime(stored) : startOfDay(stored));
}

/**
 * Moves a date by the offset of a zone. To UTC, midnight UTC becomes the moment at which that day
 * begins in the zone; the other way it moves forward, in zones west of UTC as well.
 */
export function getInvertedZonedDate(date: Date, toUtc = true, timeZone = userTimezone()): Date {
  const time = date.getTime();
  const offset = getZoneOffset(timeZone, time);
  return new Date(toUtc ? time - offset : time + Math.abs(offset));
}

/** A day of the month that a calendar shows, as a moment that lies on that day on this device too. */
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

/** The present reading of the member's clock. To keep it as a day, pass it through `resetTime`. */
export function todayAtTimeZone(): WallClock {
  return utcStringIntoZonedDate();
}

/** The present moment, as it is stored. */
export function preciseToday() {
  return new Date().toISOString();
}

/** The UTC day of a value, by default of now; the empty text for one that cannot be read. */
export function getDateWithoutTime(value?: AnyDate | null): CalendarDay {
  const date = asWallClock(value || Date.now());
  return (Number.isNaN(date.getTime()) ? '' : date.toISOString().slice(0, 10)) as string as CalendarDay;
}

/** A day as it is stored without a time. */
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

/** Whether a due date had passed when its status was completed, or has by now. */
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
