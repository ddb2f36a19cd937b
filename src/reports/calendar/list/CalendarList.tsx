import { memo, useCallback, useMemo } from 'react';
import { asWallClock } from '@/fields/dates/timeZone';
import type { CalendarModeProps } from '../CalendarModeProps';
import type { DayStart } from '../eventDays';
import { EventList } from './EventList';
import { getWeekRows } from './weekRows';

/** The events of a week, each on the day on which it ends. */
export const CalendarList = memo(function CalendarList({
  events,
  days,
  today,
  activeColor,
  focused,
  onCreate,
  onPressEvent,
}: CalendarModeProps) {
  const rows = useMemo(() => getWeekRows(days, events), [days, events]);
  const addEvent = useCallback(
    (day: DayStart) => onCreate?.({ start: asWallClock(day).toISOString(), includeTime: false }),
    [onCreate],
  );
  return (
    <EventList
      rows={rows}
      firstRow={Math.max(0, rows.indexOf(today))}
      page={days[0]!}
      focused={focused}
      activeColor={activeColor}
      onPressEvent={onPressEvent}
      onAddEvent={onCreate && addEvent}
    />
  );
});
