import { useSyncExternalStore } from 'react';
import { AppState, type NativeEventSubscription } from 'react-native';
import { CalendarDate } from './CalendarDate';
import { UserTimezone } from './UserTimezone';

export const MINUTE = 60_000;

/** Thousands of cells may wait for the next day or minute, so they share a timer. */
const listeners = new Set<() => void>();
let timer: ReturnType<typeof setInterval>;
let returns: NativeEventSubscription;

const tellAll = () => listeners.forEach((tell) => tell());

export function subscribeToMinutes(listener: () => void) {
  if (listeners.size === 0) {
    timer = setInterval(tellAll, MINUTE);
    // Timers stand still while a phone sleeps: in the morning, yesterday would stay for another minute.
    returns = AppState.addEventListener('change', (state) => {
      if (state === 'active') tellAll();
    });
  }
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
    if (listeners.size > 0) return;
    clearInterval(timer);
    returns.remove();
  };
}

function getToday(): string {
  return CalendarDate.nowTimeZone(UserTimezone.default().getUserTimezone()).toString();
}

/** The member's current day. Whatever counts from it calls this, to render again when the next day begins. */
export function useToday(): string {
  return useSyncExternalStore(subscribeToMinutes, getToday, getToday);
}
