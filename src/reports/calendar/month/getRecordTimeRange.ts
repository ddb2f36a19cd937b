import type { CalendarEventModel } from '@/fields/dates/CalendarEventModel';
import { isAllDayEvent } from '@/fields/dates/calendarEvents';
import { formatClock } from '@/fields/dates/formatClock';
import { i18n } from '@/i18n/i18n';
import { FieldType } from '@/model/fields/FieldType';

/** The time of an event in a list. */
export function getRecordTimeRange({ fieldType, fromDate, toDate }: CalendarEventModel): string {
  const allDay = i18n.t('calendar.all-day');
  const start = fromDate.include_time ? formatClock(fromDate.date) : '';
  const end = toDate.include_time ? formatClock(toDate.date) : '';
  if (fieldType === FieldType.datefield) return start || allDay;
  if (start && end) return isAllDayEvent(fieldType, fromDate, toDate) ? allDay : `${start} - ${end}`;
  return start || end || allDay;
}
