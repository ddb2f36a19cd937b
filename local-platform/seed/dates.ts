import { dateTime, dayTime, stampTime } from '../data/times.ts';

const DAY = 86_400_000;

/** The calendar day so many days from now, as a date field holds it. */
export function day(offset: number) {
  return { date: dayTime(new Date(Date.now() + offset * DAY)), include_time: false };
}

/** A time of day so many days from now. */
export function moment(offset: number, hour: number, minute = 0) {
  const date = new Date(Date.now() + offset * DAY);
  date.setUTCHours(hour, minute, 0, 0);
  return { date: dateTime(date), include_time: true };
}

export const noDate = { date: null, include_time: false };

/** When something happened so many days (or parts of one) ago. */
export function ago(days: number) {
  return stampTime(new Date(Date.now() - days * DAY));
}
