import { getTime, zonedStringIntoUTCDate } from '@/fields/dates/timeZone';
import type { AvailabilityStatus, MemberModel } from '@/model/people/MemberModel';
import { ClearAfterInterval, defaultStatus, type UserStatus } from '@/model/people/UserStatus';

type StatusOwner = Pick<MemberModel, 'availabilityStatus' | 'timezone'>;

/** A member's status with all its parts; the default one for a member without a status. */
export function readStatus(stored: AvailabilityStatus | null | undefined): UserStatus {
  const { status, emoji, selected_interval, clear_after } = stored ?? {};
  return {
    status: status ?? defaultStatus.status,
    emoji: emoji ?? defaultStatus.emoji,
    // Other clients may store an end without the choice behind it.
    selected_interval:
      selected_interval ?? (clear_after?.date ? ClearAfterInterval.custom : ClearAfterInterval.dont_clear),
    clear_after: { ...defaultStatus.clear_after, ...clear_after },
  };
}

/** Whether the end is a moment; otherwise it is a time on the clock of the status's owner. */
export const isMomentText = (end: string) => /Z$|[+-]\d{2}:?\d{2}$/.test(end);

/** When a status ends, in epoch milliseconds; undefined when it stays until it is cleared. */
export function getStatusEnd(status: UserStatus, timeZone: string | undefined): number | undefined {
  const { date } = status.clear_after;
  if (!date || status.selected_interval === ClearAfterInterval.dont_clear) return undefined;
  const end = isMomentText(date) ? getTime(date) : zonedStringIntoUTCDate(date, timeZone || 'UTC').getTime();
  return Number.isNaN(end) ? undefined : end;
}

export function isStatusExpired({ availabilityStatus, timezone }: StatusOwner, now = Date.now()): boolean {
  const end = getStatusEnd(readStatus(availabilityStatus), timezone);
  return end !== undefined && end < now;
}
