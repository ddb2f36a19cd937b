import { differenceInCalendarDays } from 'date-fns/differenceInCalendarDays';
import { differenceInMonths } from 'date-fns/differenceInMonths';
import { differenceInYears } from 'date-fns/differenceInYears';
import { formatDistanceStrict, type FormatDistanceStrictUnit } from 'date-fns/formatDistanceStrict';
import { formatRelative } from 'date-fns/formatRelative';
import { isSameDay } from 'date-fns/isSameDay';
import { isSameMonth } from 'date-fns/isSameMonth';
import { isSameWeek } from 'date-fns/isSameWeek';
import { isValid } from 'date-fns/isValid';
import { enUS } from 'date-fns/locale/en-US';
import { startOfDay } from 'date-fns/startOfDay';
import { startOfMonth } from 'date-fns/startOfMonth';
import { subDays } from 'date-fns/subDays';
import { subMonths } from 'date-fns/subMonths';
import { getDateLocale } from '@/i18n/dateLocales';
import { i18n, type Translate } from '@/i18n/i18n';
import { isEnglish } from '@/i18n/writing';
import { capitalizeFirstLetter } from '@/utils/text';
import { formatWallClock } from './formatWallClock';
import { getTime, serverToLocalDate, utcStringIntoZonedDate, zonedStringIntoUTCDate } from './timeZone';
import type { Moment } from './WallClock';

/** The age of a notification. Only English has words of its own for it, all other languages those of the date library. */
export function getNotificationTime(moment: Moment) {
  // The device's clock may be behind the platform's.
  const minutes = Math.max(0, Math.trunc((Date.now() - getTime(moment)) / 60_000));
  const [reading, now] = [serverToLocalDate(moment, true), utcStringIntoZonedDate()];
  if (!isValid(reading)) return '';
  if (!isEnglish()) {
    if (minutes < 60) return getAge('xMinutes', minutes);
    if (differenceInCalendarDays(now, reading) >= 7) return formatWallClock(reading, 'PPPPp', i18n.language);
    return capitalizeFirstLetter(formatRelative(reading, now, { locale: getDateLocale(i18n.language) }));
  }
  if (minutes < 60) return `${minutes} minutes ago`;
  if (isSameDay(reading, now)) return `Today, at ${formatWallClock(reading, 'p')}`;
  if (isSameDay(reading, subDays(now, 1))) return `Yesterday, at ${formatWallClock(reading, 'p')}`;
  if (isSameWeek(reading, now)) return `This week, on ${formatWallClock(reading, "EEEE 'at' p")}`;
  return formatWallClock(reading, "EEEE, dd MMMM 'at' p");
}

/** The time since a moment; an empty string for an invalid one. */
function getDistance(moment: Moment, language: string, unit?: FormatDistanceStrictUnit): string {
  const time = getTime(moment);
  if (Number.isNaN(time)) return '';
  return formatDistanceStrict(time, new Date(), { unit, addSuffix: true, locale: getDateLocale(language) });
}

/** "Today", or the time since the moment in its largest unit. */
export function displayDateAgoFormat(moment: Moment, t: Translate, language: { value: string }) {
  if (isSameDay(serverToLocalDate(moment, true), utcStringIntoZonedDate()))
    return t('activity-history.today');
  return getDistance(moment, language.value);
}

/** How many days ago a moment was, as text. */
export function getDistanceInDays(moment: Moment, language = 'en') {
  return getDistance(moment, language, 'day');
}

/**
 * The heading of a moment in a list of past events: "Today", "20 days ago", "1 month ago". Empty for an invalid
 * moment.
 */
export function dateAgoTransformer(moment: Moment): string {
  // Whole days, so that all events of a day have the same heading.
  const [today, day] = [startOfDay(utcStringIntoZonedDate()), startOfDay(serverToLocalDate(moment, true))];
  if (!isValid(day)) return '';
  const years = differenceInYears(today, day);
  if (years > 0) return getAge('xYears', years);
  const months = differenceInMonths(today, day);
  if (months > 0) return getAge('xMonths', months);
  const days = differenceInCalendarDays(today, day);
  if (days <= 0) return i18n.t('activity-history.today');
  if (days === 1) return i18n.t('activity-history.yesterday');
  return getAge('xDays', days);
}

/** "3 days ago", with all plural forms of a language; the text tables have only two. */
function getAge(unit: 'xMinutes' | 'xDays' | 'xMonths' | 'xYears', count: number): string {
  const { formatDistance } = getDateLocale(i18n.language) ?? enUS;
  return capitalizeFirstLetter(formatDistance(unit, count, { addSuffix: true, comparison: -1 }));
}

/** Whether two moments have the same heading. */
export function hasSibling(one: Moment, other: Moment): boolean {
  return dateAgoTransformer(one) === dateAgoTransformer(other);
}

/**
 * The translation key of a notification's section, in the member's time zone. Weeks start on Sunday, as in
 * `getNotificationTime`. Undefined for notifications older than last month.
 */
export function getDateLocaleDescription(moment: Moment) {
  const [now, reading] = [utcStringIntoZonedDate(), serverToLocalDate(moment, true)];
  const days = differenceInCalendarDays(now, reading);
  if (days <= 0) return 'notifications.today';
  if (days === 1) return 'notifications.yesterday';
  if (isSameWeek(reading, now)) return 'notifications.this-week';
  if (isSameMonth(reading, now)) return 'notifications.this-month';
  return isSameMonth(reading, subMonths(now, 1)) ? 'notifications.last-month' : undefined;
}

/** When last month began for the member: older notifications have no section. In epoch milliseconds. */
export function getFirstSectionStart(): number {
  return zonedStringIntoUTCDate(startOfMonth(subMonths(utcStringIntoZonedDate(), 1))).getTime();
}
