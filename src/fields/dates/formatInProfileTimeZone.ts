import { formatWallClock } from './formatWallClock';
import { utcStringIntoZonedDate } from './timeZone';
import type { Moment } from './WallClock';

/** Formats a moment, or the current time, in the member's time zone. */
export function formatInProfileTimeZone(moment: Moment | null | undefined, pattern: string, language = 'en') {
  return formatWallClock(utcStringIntoZonedDate(moment), pattern, language);
}
