import { formatWallClock } from './formatWallClock';
import { utcStringIntoZonedDate } from './timeZone';
import type { Moment } from './WallClock';

/** A moment, by default now, as the member's clock and calendar show it. */
export function formatInProfileTimeZone(moment: Moment | null | undefined, pattern: string, language = 'en') {
  return formatWallClock(utcStringIntoZonedDate(moment), pattern, language);
}
