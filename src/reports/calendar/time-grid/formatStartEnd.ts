import type { CalendarEventModel } from '@/fields/dates/CalendarEventModel';
import { formatWallClock } from '@/fields/dates/formatWallClock';
import { FieldType } from '@/model/fields/FieldType';

/** The time of an event in the time grid. */
export function formatStartEnd({ fieldType, fromDate, toDate }: CalendarEventModel): string {
  const start = fromDate.include_time ? formatWallClock(fromDate.date, 'HH:mm') : '';
  const end = toDate.include_time ? formatWallClock(toDate.date, 'HH:mm') : '';
  return start && end && fieldType !== FieldType.datefield ? `${start} - ${end}` : start || end;
}
