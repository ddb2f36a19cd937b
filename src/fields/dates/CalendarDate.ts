import { getDateWithoutTime, startOfDayUtc, utcStringIntoZonedDate } from './timeZone';
import type { Moment } from './WallClock';

const DAY = 24 * 60 * 60 * 1000;

/** A date without time or time zone. */
export class CalendarDate {
  private readonly time: number;

  /** @param day "yyyy-MM-dd"; anything after that is ignored */
  constructor(day: string) {
    this.time = startOfDayUtc(day.slice(0, 10));
  }

  static nowTimeZone(timeZone: string) {
    return new CalendarDate(getDateWithoutTime(utcStringIntoZonedDate(undefined, timeZone)));
  }

  static fromDateWithTimeZone(moment: Moment, timeZone: string) {
    return new CalendarDate(getDateWithoutTime(utcStringIntoZonedDate(moment, timeZone)));
  }

  /** The day of a stored date: with a time, the day of that moment in the time zone. */
  static fromStored({ date, include_time }: { date: string; include_time?: boolean }, timeZone: string) {
    return include_time ? CalendarDate.fromDateWithTimeZone(date, timeZone) : new CalendarDate(date);
  }

  addDays(days: number) {
    return new CalendarDate(new Date(this.time + days * DAY).toISOString());
  }

  /** The number of days from the other date to this one. */
  getDifferenceInDays(other: CalendarDate) {
    return (this.time - other.time) / DAY;
  }

  /** The format in which dates without a time are stored. */
  toString() {
    return new Date(this.time).toISOString();
  }
}
