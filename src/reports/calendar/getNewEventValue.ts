import { addHours } from 'date-fns/addHours';
import type { DateRangeValue, DateValue } from '@/fields/dates/DateValue';
import { asWallClock, localToServerDate, utcStringIntoZonedDate } from '@/fields/dates/timeZone';
import type { WallClockText } from '@/fields/dates/WallClock';
import { FieldType } from '@/model/fields/FieldType';

/** Where a member creates a record in the calendar: at an hour, or on a day. */
export interface NewEventTime {
  /** The start, in the member's time zone. */
  start: WallClockText;
  includeTime: boolean;
}

const noDate: DateValue = { date: null, include_time: false };

/** The value of a date field in a record that is created from the calendar. At an hour, it lasts one hour. */
export function getNewEventValue(
  fieldType: FieldType,
  { start, includeTime }: NewEventTime,
): DateValue | DateRangeValue {
  const toValue = (date: Date): DateValue => ({ date: date.toISOString(), include_time: includeTime });
  const stored = localToServerDate(asWallClock(start), includeTime);
  if (fieldType === FieldType.datefield) return toValue(stored);
  if (!includeTime) {
    const isDue = fieldType === FieldType.duedatefield;
    return { from_date: isDue ? noDate : toValue(stored), to_date: toValue(stored) };
  }
  // Read the start again: when clocks are set forward, the hour that was pressed does not exist.
  const end = addHours(utcStringIntoZonedDate(stored), 1);
  return { from_date: toValue(stored), to_date: toValue(localToServerDate(end, true)) };
}
