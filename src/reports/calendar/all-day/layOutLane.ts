import type { CalendarEventModel } from '@/fields/dates/CalendarEventModel';
import { isFocusElement, sortDayEvents } from '@/fields/dates/calendarEvents';
import { filterMap } from '@/utils/lists';
import { type DaySpan, type DayStart, getDaySpan } from '../eventDays';

const MOST_ROWS = 3;

/** An event in the all-day lane, across the days that it covers. */
export interface LaneBar extends DaySpan {
  event: CalendarEventModel;
  row: number;
}

export interface Lane {
  bars: LaneBar[];
  rowCount: number;
  /** For each day, the number of its events without a bar. */
  hiddenCounts: number[];
}

/** Places each event in the first row that is free on all of its days, and the focused one before all others. */
export function layOutLane(
  events: readonly CalendarEventModel[],
  days: readonly DayStart[],
  focusedEvent?: CalendarEventModel,
): Lane {
  const isFocused = (event: CalendarEventModel) => Number(isFocusElement(event, focusedEvent));
  const sorted = sortDayEvents(events).sort((a, b) => isFocused(b) - isFocused(a));
  const taken = Array.from({ length: MOST_ROWS }, () => days.map(() => false));
  const hiddenCounts = days.map(() => 0);
  const bars = filterMap(sorted, (event): LaneBar | undefined => {
    const span = getDaySpan(event, days);
    if (!span) return undefined;
    const { first, last } = span;
    const row = taken.findIndex((isTaken) => !isTaken.slice(first, last + 1).includes(true));
    if (row === -1) for (let day = first; day <= last; day++) hiddenCounts[day]! += 1;
    else taken[row]!.fill(true, first, last + 1);
    return row === -1 ? undefined : { event, row, first, last };
  });
  return { bars, rowCount: taken.filter((isTaken) => isTaken.includes(true)).length, hiddenCounts };
}
