import { formatDistance } from 'date-fns/formatDistance';
import { getDateLocale } from '@/i18n/dateLocales';
import { i18n } from '@/i18n/i18n';

const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;
const distances = { day: 0, language: '', texts: new Map<number, string>() };

/** The text "3 months ago". Cached, because a search needs it for all records. */
export function getDistance(time: number): string {
  const now = Date.now();
  const day = Math.floor(now / DAY);
  const { language } = i18n;
  if (distances.day !== day || distances.language !== language) {
    Object.assign(distances, { day, language });
    distances.texts.clear();
  }
  // Texts change every half minute at first, then every half day.
  const age = now - time;
  const key = Math.abs(age) < 2 * DAY ? Math.floor(age / (MINUTE / 2)) : Math.floor(age / (DAY / 2)) + 0.5;
  let text = distances.texts.get(key);
  if (text === undefined) {
    text = formatDistance(time, now, { addSuffix: true, locale: getDateLocale(language) });
    distances.texts.set(key, text);
  }
  return text;
}
