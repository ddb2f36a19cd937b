import { dateTime, dayTime, stampTime } from '../data/times.ts';

const DAY = 86_400_000;

/** The value of a date field without a time, as an offset from today in days. */
export function day(offset: number) {
  return { date: dayTime(new Date(Date.now() + offset * DAY)), include_time: false };
}

/** The value of a date field with a time, as an offset from today in days. */
export function moment(offset: number, hour: number, minute = 0) {
  const date = new Date(Date.now() + offset * DAY);
  date.setUTCHours(hour, minute, 0, 0);
  return { date: dateTime(date), include_time: true };
}

export const noDate = { date: null, include_time: false };

/** The time a number of days ago, which may be a fraction. */
export function ago(days: number) {
  return stampTime(new Date(Date.now() - days * DAY));
}
