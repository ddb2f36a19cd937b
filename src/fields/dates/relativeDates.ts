import { formatDistanceStrict } from 'date-fns/formatDistanceStrict';
import { isSameDay } from 'date-fns/isSameDay';
import { isSameWeek } from 'date-fns/isSameWeek';
import { subDays } from 'date-fns/subDays';
import type { Translate } from '@/i18n/i18n';
import { dateLocales } from './dateLocales';
import { formatWallClock } from './formatWallClock';
import { getTime, utcStringIntoZonedDate } from './timeZone';
import type { Moment } from './WallClock';

/** When a notification came; in English whatever the interface language. */
export function getNotificationTime(moment: Moment) {
  const minutes = Math.trunc((Date.now() - getTime(moment)) / 60_000);
  if (minutes < 60) return `${minutes} minutes ago`;

  const [reading, now] = [utcStringIntoZonedDate(moment), utcStringIntoZonedDate()];
  if (isSameDay(reading, now)) return `Today, at ${formatWallClock(reading, 'p')}`;
  if (isSameDay(reading, subDays(now, 1))) return `Yesterday, at ${formatWallClock(reading, 'p')}`;
  if (isSameWeek(reading, now)) return `This week, on ${formatWallClock(reading, "EEEE 'at' p")}`;
  return formatWallClock(reading, "EEEE, dd MMMM 'at' p");
}

/** "Today", or the time since the moment in its largest unit. */
export function displayDateAgoFormat(moment: Moment, t: Translate, language: { value: string }) {
  if (isSameDay(utcStringIntoZonedDate(moment), utcStringIntoZonedDate())) return t('activity-history.today');
  return formatDistanceStrict(getTime(moment), new Date(), {
    addSuffix: true,
    locale: dateLocales[language.value],
  });
}

/** How many days ago a moment lies, as text. */
export function getDistanceInDays(moment: Moment, language = 'en') {
  return formatDistanceStrict(getTime(moment), new Date(), {
    unit: 'day',
    addSuffix: true,
    locale: dateLocales[language],
  });
}
