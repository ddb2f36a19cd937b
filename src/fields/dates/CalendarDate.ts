import { getDateWithoutTime, startOfDayUtc, utcStringIntoZonedDate } from './timeZone';
import type { CalendarDay, Moment } from './WallClock';

const DAY = 24 * 60 * 60 * 1000;

/** A calendar day without a time or a zone. */
export class CalendarDate {
  private readonly time: number;

  /** @param day a "yyyy-MM-dd" text; what stands behind the day is ignored */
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

  /** How many days this day lies after the other one. */
  getDifferenceInDays(other: CalendarDate) {
    return (this.time - other.time) / DAY;
  }

  toDay(): CalendarDay {
    return getDateWithoutTime(new Date(this.time));
  }

  /** The day as it is stored without a time. */
  toString() {
    return new Date(this.time).toISOString();
  }
}
