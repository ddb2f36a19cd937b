import type { CalendarEventModel } from '@/fields/dates/CalendarEventModel';
import { isAllDayEvent } from '@/fields/dates/calendarEvents';
import { formatWallClock } from '@/fields/dates/formatWallClock';
import { FieldType } from '@/model/fields/FieldType';

const ALL_DAY = 'All-day';

/** The time of an event in a list. */
export function getRecordTimeRange({ fieldType, fromDate, toDate }: CalendarEventModel): string {
  const start = fromDate.include_time ? formatWallClock(fromDate.date, 'HH:mm') : '';
  const end = toDate.include_time ? formatWallClock(toDate.date, 'HH:mm') : '';
  if (fieldType === FieldType.datefield) return start || ALL_DAY;
  if (start && end) return isAllDayEvent(fieldType, fromDate, toDate) ? ALL_DAY : `${start} - ${end}`;
  return start || end || ALL_DAY;
}
