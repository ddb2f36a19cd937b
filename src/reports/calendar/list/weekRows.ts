import type { CalendarEventModel } from '@/fields/dates/CalendarEventModel';
import { getLastDay } from '@/fields/dates/calendarEvents';
import type { DayStart } from '../eventDays';
import type { EventListRow } from './EventList';

/** The days on which events end, each followed by its events. */
export function getWeekRows(
  days: readonly DayStart[],
  events: readonly CalendarEventModel[],
): EventListRow[] {
  const sections = new Map(days.map((day) => [day, [] as CalendarEventModel[]]));
  for (const event of events) sections.get(getLastDay(event))?.push(event);
  return [...sections].flatMap(([day, ended]) => (ended.length > 0 ? [day, ...ended] : []));
}
