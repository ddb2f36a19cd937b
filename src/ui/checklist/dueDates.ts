import { getDateFormat } from '@/fields/dates/getDateFormat';
import { asWallClock, getDateWithoutTime, getTime, utcStringIntoZonedDate } from '@/fields/dates/timeZone';
import { i18n } from '@/i18n/i18n';
import type { SelectedLocaleModel } from '@/model/people/UserPreferencesModel';

const DAY = 24 * 60 * 60 * 1000;

export const Overdue = { Days: 'day', Years: 'year' } as const;

interface OverdueFigure {
  /** Negative when the due date is before the reference day. */
  overdue: number;
  overduePeriod: (typeof Overdue)[keyof typeof Overdue];
}

/** Full years from the earlier to the later day; negative when the first one is later. */
function getYears(from: string, to: string): number {
  if (from > to) return -getYears(to, from);
  const years = Number(to.slice(0, 4)) - Number(from.slice(0, 4));
  return to.slice(5) < from.slice(5) ? years - 1 : years;
}

/** The time between an item's due date and today, or the day on which it was completed. */
export function getOverdueDays(dueDate?: string | null, completedAt?: string | null): OverdueFigure {
  const due = dueDate && getDateWithoutTime(dueDate);
  if (!due) return { overdue: 0, overduePeriod: Overdue.Days };
  const reference = getDateWithoutTime(utcStringIntoZonedDate(completedAt));
  const years = getYears(reference, due);
  if (years !== 0) return { overdue: years, overduePeriod: Overdue.Years };
  return { overdue: (getTime(due) - getTime(reference)) / DAY, overduePeriod: Overdue.Days };
}

/** The text that says when the item is or was due; an empty string without a valid date. */
export function getOverdueTitle(
  dueDate?: string | null,
  isCompleted = false,
  completedAt?: string | null,
): string {
  if (!dueDate || !getDateWithoutTime(dueDate)) return '';
  const { overdue, overduePeriod } = getOverdueDays(dueDate, isCompleted ? completedAt : null);
  const keys = isCompleted
    ? [`complete-after-${overduePeriod}`, 'complete-on-due', `complete-before-${overduePeriod}`]
    : [`${overduePeriod}-overdue`, 'due-today', `due-in-${overduePeriod}`];
  return i18n.t(`field-types.due-date.${keys[Math.sign(overdue) + 1]}`, { count: Math.abs(overdue) });
}

/** Omits the current year. */
export function formatDueDate(dueDate: string, locale: SelectedLocaleModel): string {
  const thisYear = utcStringIntoZonedDate().getUTCFullYear();
  const isThisYear = asWallClock(dueDate).getUTCFullYear() === thisYear;
  return getDateFormat(dueDate, isThisYear ? 'MMM dd' : 'MMM dd, yy', locale);
}
