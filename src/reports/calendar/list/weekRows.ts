import type { CalendarEventModel } from '@/fields/dates/CalendarEventModel';
import { startOfDayUtc } from '@/fields/dates/timeZone';
import type { DayStart } from '../eventDays';
import type { EventListRow } from './EventList';

/** The days on which events end, each followed by its events. */
export function getWeekRows(
  days: readonly DayStart[],
  events: readonly CalendarEventModel[],
): EventListRow[] {
  const sections = new Map(days.map((day) => [day, [] as CalendarEventModel[]]));
  for (const event of events) sections.get(startOfDayUtc(event.toDate.date))?.push(event);
  return [...sections].flatMap(([day, ended]) => (ended.length > 0 ? [day, ...ended] : []));
}
