import { memberOf, singleValue, textMember } from '../readValue';
import { CalendarDate } from './CalendarDate';
import type { DateValue } from './DateValue';
import { getTime, serverToLocalDate } from './timeZone';
import { UserTimezone } from './UserTimezone';
import type { WallClock } from './WallClock';

/** The date that a value holds, of a list the first one; nothing when it cannot be read. */
export function readDateValue(value: unknown): (DateValue & { date: string }) | undefined {
  const single = singleValue(value);
  const date = memberOf(single, 'date');
  if (typeof date !== 'string' || Number.isNaN(getTime(date))) return undefined;
  return { date, include_time: memberOf(single, 'include_time') === true };
}

/** The day or the time that members see, so that dates with and without a time sort together. */
export function dateSortKey<T>(value: DateValue | undefined, emptyKey: T): WallClock | T {
  return value ? serverToLocalDate(value.date, value.include_time) : emptyKey;
}

/** The text that reports keep a date under: the stored one, always with milliseconds. */
export function dateKey(value: DateValue | undefined) {
  return value?.date?.replace(/(:\d\d)Z$/, '$1.000Z') ?? '';
}

/** The day that a new record starts with: a fixed one, "now", or "now+" and a number of days. */
export function getDefaultDay(defaultValue: unknown): string | null {
  if (typeof defaultValue !== 'string' || !defaultValue) return null;
  if (!defaultValue.startsWith('now')) return defaultValue;
  const days = defaultValue.startsWith('now+') ? Number(defaultValue.slice(4)) || 0 : 0;
  return CalendarDate.nowTimeZone(UserTimezone.default().getUserTimezone()).addDays(days).toString();
}

/** The text that the filter's input gave the chosen period. */
export function conditionLabel(_field: unknown, conditionValue: unknown) {
  return textMember(conditionValue, 'label');
}
