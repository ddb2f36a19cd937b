import { isValid } from 'date-fns/isValid';
import { parse } from 'date-fns/parse';
import { startOfYear } from 'date-fns/startOfYear';
import { asWallClock, todayAtTimeZone } from './timeZone';
import type { WallClock } from './WallClock';

/** A day of the year, such as a birthday that is shown without its year. */
export const shortDateFormat = 'MMMM dd';

/**
 * The day of a profile date; invalid when the text cannot be read.
 *
 * @param isShortDate whether the text may lack the year
 */
export function getUserData(text: string, isShortDate = false): WallClock {
  if (!isShortDate || /^\d{4}-/.test(text)) return asWallClock(text);
  const day = parse(text, shortDateFormat, startOfYear(todayAtTimeZone()));
  // 29 February exists only in a leap year.
  return asWallClock(isValid(day) ? day : parse(text, shortDateFormat, asWallClock('2024-01-01')));
}
