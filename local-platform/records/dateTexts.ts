import type { User } from '../data/types.ts';
import { writingOf } from '../users/preferences.ts';
import { createDateContext, shownTime, type DateContext, type StoredDate } from './dateConditions.ts';
import { minutesOf } from './readValue.ts';

// Dates, times and durations as the app writes them in English.

/** Where members differ: in their time zone, in the order of a date and in their clock. */
export interface DateStyle extends DateContext {
  isMonthFirst: boolean;
  isTwelveHours: boolean;
}

export function dateStyleOf({ timezone, locale }: Pick<User, 'timezone' | 'locale'>): DateStyle {
  const { dates, clock } = writingOf(locale);
  return {
    ...createDateContext(timezone),
    isMonthFirst: dates.startsWith('M'),
    isTwelveHours: clock === '12h',
  };
}

/** An empty string without a valid date. */
export function writeDate(stored: StoredDate | null | undefined, format: unknown, style: DateStyle): string {
  const time = shownTime(stored ?? {}, style);
  if (Number.isNaN(time)) return '';
  const shown = new Date(time);
  const part = (options: Intl.DateTimeFormatOptions) =>
    shown.toLocaleDateString('en-US', { timeZone: 'UTC', ...options });
  const month = part({ month: format === 'long' || format === 'full' ? 'long' : 'short' });
  const [day, year] = [shown.getUTCDate(), shown.getUTCFullYear()];
  const date = style.isMonthFirst ? `${month} ${day}, ${year}` : `${day} ${month} ${year}`;
  const weekday = format === 'full' && part({ weekday: 'long' });
  const clock = stored?.include_time && writeTime(shown.toISOString(), style);
  return [weekday, date, clock].filter(Boolean).join(', ');
}

/** A time of day, which is the same in every time zone. */
export function writeTime(value: unknown, { isTwelveHours }: DateStyle): string {
  const minutes = minutesOf(value);
  if (Number.isNaN(minutes)) return '';
  const hour = Math.floor(minutes / 60);
  const rest = String(minutes % 60).padStart(2, '0');
  if (!isTwelveHours) return `${String(hour).padStart(2, '0')}:${rest}`;
  return `${hour % 12 || 12}:${rest} ${hour < 12 ? 'AM' : 'PM'}`;
}

const units: [key: string, seconds: number, words: { [style: string]: [one: string, several: string] }][] = [
  ['dd', 86_400, { compact: ['d', 'd'], standard: ['d', 'd'], long: ['day', 'days'] }],
  ['hh', 3600, { compact: ['h', 'h'], standard: ['hr', 'hrs'], long: ['hour', 'hours'] }],
  ['mm', 60, { compact: ['m', 'm'], standard: ['min', 'mins'], long: ['minute', 'minutes'] }],
  ['ss', 1, { compact: ['s', 's'], standard: ['sec', 'secs'], long: ['second', 'seconds'] }],
];

/** The units of the field's format, such as "hh:mm"; what is left below the last one is dropped. */
export function writeDuration(seconds: number, format: unknown, style: unknown): string {
  if (!seconds) return '';
  let rest = Math.abs(seconds);
  const texts = units
    .filter(([key]) => String(format).split(':').includes(key))
    .map(([, size, words]) => {
      const count = Math.floor(rest / size);
      rest -= count * size;
      const [one, several] = words[String(style)] ?? ['', ''];
      return { count, text: one && `${count} ${count === 1 ? one : several}` };
    });
  const first = texts.findIndex(({ count }) => count > 0);
  const text = texts.slice(first).map((unit) => unit.text);
  return seconds < 0 && first !== -1 ? `-${text.join(' ')}` : text.join(' ');
}
