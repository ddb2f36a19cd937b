import { format } from 'date-fns/format';
import { getDateLocale } from '@/i18n/dateLocales';
import type { WallClock } from './WallClock';

const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;
const KEPT_TEXTS = 5000;

interface Formatter {
  write(reading: WallClock): string;
}

/** By language and pattern. */
const formatters = new Map<string, Map<string, Formatter>>();

/** Japanese and Chinese begin a time with the half of the day: "午後2:01". */
const orderTime = (pattern: string, language: string) =>
  /^(ja|zh)/.test(language) ? pattern.replace(/(h+(?::mm)?)\s?(a+)/, '$2$1') : pattern;

function createFormatter(pattern: string, language: string): Formatter {
  const options = { locale: getDateLocale(language) };
  const letters = pattern.replace(/'[^']*'/g, '');
  const precision = /[sSTt]/.test(letters) ? 1 : /[abBhHkKmp]/.test(letters) ? MINUTE : DAY;
  // A time of day has the same text on every day.
  const isTimeOnly = /^[ahHm\s:]+$/.test(letters);
  const texts = new Map<number, string>();
  const ordered = orderTime(pattern, language);

  return {
    write(reading) {
      const time = reading.getTime();
      const key = Math.floor((isTimeOnly ? time - Math.floor(time / DAY) * DAY : time) / precision);
      let text = texts.get(key);
      if (text === undefined) {
        if (texts.size >= KEPT_TEXTS) texts.clear();
        text = format(reading, ordered, options);
        texts.set(key, text);
      }
      return text;
    },
  };
}

/** Formats wall-clock time with a date-fns pattern; an empty string for an invalid date. */
export function formatWallClock(reading: WallClock, pattern: string, language = 'en') {
  if (Number.isNaN(reading.getTime())) return '';
  // Cached: grouping and searching format the dates of all records, most of which share a few days.
  let known = formatters.get(language);
  if (!known) formatters.set(language, (known = new Map()));
  let formatter = known.get(pattern);
  if (!formatter) known.set(pattern, (formatter = createFormatter(pattern, language)));
  return formatter.write(reading);
}
