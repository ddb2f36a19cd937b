import { getDateWithoutTime, startOfDayUtc, utcStringIntoZonedDate } from './timeZone';
import type { CalendarDay, Moment } from './WallClock';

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

  addDays(days: number) {
    return new CalendarDate(new Date(this.time + days * DAY).toISOString());
  }

  /** The number of days from the other date to this one. */
  getDifferenceInDays(other: CalendarDate) {
    return (this.time - other.time) / DAY;
  }

  toDay(): CalendarDay {
    return getDateWithoutTime(new Date(this.time));
  }

  /** The format in which dates without a time are stored. */
  toString() {
    return new Date(this.time).toISOString();
  }
}
