import { addDays } from 'date-fns/addDays';
import { endOfDay } from 'date-fns/endOfDay';
import { endOfMonth } from 'date-fns/endOfMonth';
import { endOfWeek } from 'date-fns/endOfWeek';
import { formatWallClock } from '@/fields/dates/formatWallClock';
import { asWallClock, utcStringIntoZonedDate, zonedStringIntoUTCDate } from '@/fields/dates/timeZone';
import type { WallClock } from '@/fields/dates/WallClock';
import { ClearAfterInterval, type UserStatus } from '@/model/people/UserStatus';
import { fullStatusTimeFormat } from '@/ui/members/userStatuses';
import { lookUp } from '@/utils/lookUp';

const MINUTE = 60_000;
const HALF_HOUR = 30 * MINUTE;

/** The last moment of a period on the clock of the status's owner; weeks end on Saturday. */
const dayEnds: { [interval: string]: ((now: WallClock) => Date) | undefined } = {
  [ClearAfterInterval.today]: endOfDay,
  [ClearAfterInterval.tomorrow]: (now) => endOfDay(addDays(now, 1)),
  [ClearAfterInterval.week]: (now) => endOfWeek(now),
  [ClearAfterInterval.month]: endOfMonth,
};

/**
 * When a status ends that is set now: after minutes as a moment, at the end of a day as a time without a zone. The other
 * choices start from the next half hour.
 */
export function onSelectTime(interval: ClearAfterInterval, timeZone = 'UTC', now = Date.now()): string {
  const minutes = Number(interval);
  if (minutes > 0) return new Date(now + minutes * MINUTE).toISOString();
  const reading = utcStringIntoZonedDate(new Date(now), timeZone);
  const end = lookUp(dayEnds, interval)?.(reading);
  if (end) return formatWallClock(asWallClock(end), fullStatusTimeFormat);
  const mark = asWallClock((Math.floor(reading.getTime() / HALF_HOUR) + 1) * HALF_HOUR);
  return zonedStringIntoUTCDate(mark, timeZone).toISOString();
}

/** A status that is saved now: its period begins anew, as the sheet reads, also when only the text has been changed. */
export function countFromNow(status: UserStatus, timeZone?: string, now?: number): UserStatus {
  const { selected_interval: interval, clear_after } = status;
  if (!(Number(interval) > 0 || dayEnds[interval])) return status;
  return { ...status, clear_after: { ...clear_after, date: onSelectTime(interval, timeZone, now) } };
}
