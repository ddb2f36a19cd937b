import { differenceInCalendarMonths } from 'date-fns/differenceInCalendarMonths';
import { startOfDay } from 'date-fns/startOfDay';
import { startOfISOWeek } from 'date-fns/startOfISOWeek';
import { utcStringIntoZonedDate } from './timeZone';
import type { Moment } from './WallClock';

type MaybeMoment = Moment | null | undefined;

/** The readings of a moment and of now, at the starts of their days. */
function getDays(moment: Moment) {
  return { day: startOfDay(utcStringIntoZonedDate(moment)), today: startOfDay(utcStringIntoZonedDate()) };
}

function getMonthsAgo(moment: Moment) {
  const { day, today } = getDays(moment);
  return differenceInCalendarMonths(today, day);
}

export function isToday(moment: MaybeMoment) {
  if (!moment) return false;
  const { day, today } = getDays(moment);
  return day.getTime() === today.getTime();
}

/** Earlier in the week that began on Monday, but not in the month before. */
export function isThisWeek(moment: MaybeMoment) {
  if (!moment) return false;
  const { day, today } = getDays(moment);
  return day < today && day >= startOfISOWeek(today) && getMonthsAgo(moment) === 0;
}

/** Earlier in the month, but not this week. */
export function isThisMonth(moment: MaybeMoment) {
  if (!moment || isThisWeek(moment)) return false;
  const { day, today } = getDays(moment);
  return day < today && getMonthsAgo(moment) === 0;
}

export function isLastMonth(moment: MaybeMoment) {
  return !!moment && getMonthsAgo(moment) === 1;
}

/** In the rest of the twelve months before the present one. */
export function isLastYear(moment: MaybeMoment) {
  if (!moment) return false;
  const months = getMonthsAgo(moment);
  return months >= 2 && months <= 12;
}

// The groups of due dates, by the days that are left.
export const dueDateOverdue = (days: number) => days < 0;
export const dueDateToday = (days: number) => days === 0;
export const dueDateUpcoming = (days: number) => days >= 1 && days <= 7;
export const dueDateLater = (days: number) => days > 7;
