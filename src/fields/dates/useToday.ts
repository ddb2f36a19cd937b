import { useSyncExternalStore } from 'react';
import { CalendarDate } from './CalendarDate';
import { UserTimezone } from './UserTimezone';

export const MINUTE = 60_000;

/** Thousands of cells may wait for the next day or minute, so they share a timer. */
const listeners = new Set<() => void>();
let timer: ReturnType<typeof setInterval>;

export function subscribeToMinutes(listener: () => void) {
  if (listeners.size === 0) timer = setInterval(() => listeners.forEach((tell) => tell()), MINUTE);
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
    if (listeners.size === 0) clearInterval(timer);
  };
}

function getToday(): string {
  return CalendarDate.nowTimeZone(UserTimezone.default().getUserTimezone()).toString();
}

/** The member's current day. Whatever counts from it calls this, to render again when the next day begins. */
export function useToday(): string {
  return useSyncExternalStore(subscribeToMinutes, getToday, getToday);
}
