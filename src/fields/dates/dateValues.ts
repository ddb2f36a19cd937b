import { memberOf, singleValue } from '../readValue';
import { CalendarDate } from './CalendarDate';
import type { DateValue } from './DateValue';
import { getTime, serverToLocalDate } from './timeZone';
import { UserTimezone } from './UserTimezone';
import type { WallClock } from './WallClock';

/** Parses a date value, or the first of a list; returns undefined when it is invalid. */
export function readDateValue(value: unknown): (DateValue & { date: string }) | undefined {
  const single = singleValue(value);
  const date = memberOf(single, 'date');
  if (typeof date !== 'string' || Number.isNaN(getTime(date))) return undefined;
  // The platform uses dates before the year 0 for "not set".
  if (date.startsWith('-')) return undefined;
  return { date, include_time: memberOf(single, 'include_time') === true };
}

/**
 * Sorts by the date or time as shown to the member, so that dates with and without a time can be mixed. Without a date
 * there is no key: such records come last in both directions.
 */
export function dateSortKey(value: DateValue | undefined): WallClock | undefined {
  return value && serverToLocalDate(value.date, value.include_time);
}

/** The key of a date's group in stored reports: the ISO string, always with milliseconds. */
export function dateKey(value: DateValue | undefined) {
  return value?.date?.replace(/(:\d\d)Z$/, '$1.000Z') ?? '';
}

/** The initial date in a new record: a fixed date, "now", or "now+" and a number of days. */
export function getDefaultDay(defaultValue: unknown): string | null {
  if (typeof defaultValue !== 'string' || !defaultValue) return null;
  if (!defaultValue.startsWith('now')) return defaultValue;
  const days = defaultValue.startsWith('now+') ? Number(defaultValue.slice(4)) || 0 : 0;
  return CalendarDate.nowTimeZone(UserTimezone.default().getUserTimezone()).addDays(days).toString();
}
