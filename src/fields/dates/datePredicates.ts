import { differenceInCalendarMonths } from 'date-fns/differenceInCalendarMonths';
import { startOfDay } from 'date-fns/startOfDay';
import { startOfISOWeek } from 'date-fns/startOfISOWeek';
import { utcStringIntoZonedDate } from './timeZone';
import type { Moment } from './WallClock';

type MaybeMoment = Moment | null | undefined;

/** The day of the moment and today, both in the member's time zone. */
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

/** Between Monday and yesterday, and in the current month. */
export function isThisWeek(moment: MaybeMoment) {
  if (!moment) return false;
  const { day, today } = getDays(moment);
  return day < today && day >= startOfISOWeek(today) && getMonthsAgo(moment) === 0;
}

/** Earlier this month, but not this week. */
export function isThisMonth(moment: MaybeMoment) {
  if (!moment || isThisWeek(moment)) return false;
  const { day, today } = getDays(moment);
  return day < today && getMonthsAgo(moment) === 0;
}

export function isLastMonth(moment: MaybeMoment) {
  return !!moment && getMonthsAgo(moment) === 1;
}

/** Two to twelve months ago. */
export function isLastYear(moment: MaybeMoment) {
  if (!moment) return false;
  const months = getMonthsAgo(moment);
  return months >= 2 && months <= 12;
}

// Groups of due dates, by the number of days left.
export const dueDateOverdue = (days: number) => days < 0;
export const dueDateToday = (days: number) => days === 0;
export const dueDateUpcoming = (days: number) => days >= 1 && days <= 7;
export const dueDateLater = (days: number) => days > 7;
