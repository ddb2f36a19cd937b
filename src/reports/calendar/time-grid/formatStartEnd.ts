import type { CalendarEventModel } from '@/fields/dates/CalendarEventModel';
import { formatClock } from '@/fields/dates/formatClock';
import { FieldType } from '@/model/fields/FieldType';

/** The time of an event in the time grid. */
export function formatStartEnd({ fieldType, fromDate, toDate }: CalendarEventModel): string {
  const start = fromDate.include_time ? formatClock(fromDate.date) : '';
  const end = toDate.include_time ? formatClock(toDate.date) : '';
  return start && end && fieldType !== FieldType.datefield ? `${start} - ${end}` : start || end;
}
