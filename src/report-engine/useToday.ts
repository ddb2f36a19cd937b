/*
 * Gives components the current date in the user's time zone. A timer recomputes it every minute;
 * as it is a string, an unchanged day causes no new render.
 */
import { useEffect, useState } from 'react';
import { CalendarDate } from '@/fields/dates/CalendarDate';
import { UserTimezone } from '@/fields/dates/UserTimezone';

const MINUTE = 60_000;

function getToday(): string {
  return CalendarDate.nowTimeZone(UserTimezone.default().getUserTimezone()).toString();
}

/** The member's current day; re-renders when the next day begins. */
export function useToday(): string {
  const [today, setToday] = useState(getToday);
  useEffect(() => {
    const timer = setInterval(() => setToday(getToday()), MINUTE);
    return () => clearInterval(timer);
  }, []);
  return today;
}
