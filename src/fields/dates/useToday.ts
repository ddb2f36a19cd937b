import { useSyncExternalStore } from 'react';
import { CalendarDate } from './CalendarDate';
import { UserTimezone } from './UserTimezone';

const MINUTE = 60_000;

/** Thousands of cells may wait for the next day, so they share a timer. */
const listeners = new Set<() => void>();
let timer: ReturnType<typeof setInterval>;

function subscribe(listener: () => void) {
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
  return useSyncExternalStore(subscribe, getToday, getToday);
}
