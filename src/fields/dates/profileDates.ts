import { isValid } from 'date-fns/isValid';
import { parse } from 'date-fns/parse';
import { startOfYear } from 'date-fns/startOfYear';
import { asWallClock, todayAtTimeZone } from './timeZone';
import type { WallClock } from './WallClock';

/** For birthdays shown without the year. */
export const shortDateFormat = 'MMMM dd';

/**
 * Parses a date of a member's profile; returns an invalid date when it cannot be parsed.
 *
 * @param isShortDate whether the year may be missing
 */
export function getUserData(text: string, isShortDate = false): WallClock {
  if (!isShortDate || /^\d{4}-/.test(text)) return asWallClock(text);
  const day = parse(text, shortDateFormat, startOfYear(todayAtTimeZone()));
  // The default year must be a leap year, for 29 February.
  return asWallClock(isValid(day) ? day : parse(text, shortDateFormat, asWallClock('2024-01-01')));
}
