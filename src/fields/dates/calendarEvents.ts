import { FieldType } from '@/model/fields/FieldType';
import type { CalendarEventDate, CalendarEventModel, CalendarEventSource } from './CalendarEventModel';
import type { CreatedUpdatedValue, DateRangeValue, DateValue } from './DateValue';
import { serverToLocalDate, startOfDayUtc, todayAtTimeZone, utcStringIntoZonedDate } from './timeZone';

const DAY = 24 * 60 * 60 * 1000;

/** A record's date field merged with its value. */
export type CalendarItem = CalendarEventSource & Partial<DateValue & DateRangeValue & CreatedUpdatedValue>;

type End = Partial<DateValue> | null | undefined;

export function getEvents(items: readonly CalendarItem[]): CalendarEventModel[] {
  return items.flatMap((item) => getEvent(item) ?? []);
}

function getEvent(item: CalendarItem) {
  switch (item.fieldType) {
    case FieldType.firstcreatedfield:
    case FieldType.lastupdatedfield: {
      const end = { date: item.on, include_time: true };
      return mapEvent(item, end, end);
    }
    case FieldType.datefield:
      return mapEvent(item, item);
    default:
      return mapEvent(item, item.from_date, item.to_date);
  }
}

/** Converts to an event. If one end is missing, both are the same; returns undefined when neither is a date. */
export function mapEvent(item: CalendarEventSource, start: End, end?: End): CalendarEventModel | undefined {
  const startsWithTime = start?.include_time ?? false;
  const endsWithTime = end?.include_time ?? startsWithTime;
  const shownStart = serverToLocalDate(start?.date, startsWithTime);
  const shownEnd = serverToLocalDate(end?.date, endsWithTime);
  const fromDate = start?.date ? shownStart : shownEnd;
  const toDate = end?.date ? shownEnd : shownStart;
  if (!fromDate.getTime() || !toDate.getTime()) return undefined;

  const { recordId, slug, recordTitle, fieldLabel, fieldType, color, dueDateStatus } = item;
  return {
    recordId,
    slug,
    recordTitle,
    fieldLabel,
    fieldType,
    color,
    dueDateStatus,
    fromDate: { date: fromDate, include_time: startsWithTime },
    toDate: { date: toDate, include_time: endsWithTime },
  };
}

interface Ends {
  fromDate: { date: Date };
  toDate: { date: Date; include_time?: boolean };
}

/** The last day of an event. One that ends at midnight is not on the day that begins then. */
export function getLastDay({ fromDate, toDate }: Ends) {
  const isUntilTime = toDate.include_time && toDate.date > fromDate.date;
  return startOfDayUtc(isUntilTime ? toDate.date.getTime() - 1 : toDate.date);
}

type PartialEnd = Partial<CalendarEventDate> | null | undefined;

/** Whether the event is shown in the all-day row instead of at a time. */
export function isAllDayEvent(fieldType: FieldType, start: PartialEnd, end: PartialEnd) {
  if (!start?.date || !end?.date) return true;
  // Other clients may have stored the ends in the wrong order.
  const coversSeveralDays =
    getLastDay({ fromDate: { date: start.date }, toDate: { ...end, date: end.date } }) !==
      startOfDayUtc(start.date) || end.date.getTime() - start.date.getTime() >= DAY;
  switch (fieldType) {
    case FieldType.firstcreatedfield:
    case FieldType.lastupdatedfield:
      return true;
    case FieldType.daterangefield:
      return (!start.include_time && !end.include_time) || coversSeveralDays;
    case FieldType.duedatefield:
      return !end.include_time || coversSeveralDays;
    default:
      if (fieldType === FieldType.datefield && !end.include_time) return true;
      return [start.date, end.date].every((date) => date.getUTCHours() === 0 && date.getUTCMinutes() === 0);
  }
}

export function isFocusElement(
  event: Pick<CalendarEventModel, 'slug' | 'recordId'>,
  focused: Pick<CalendarEventModel, 'slug' | 'recordId'> | null | undefined,
) {
  return !!focused && event.slug === focused.slug && event.recordId === focused.recordId;
}

/** Sorted by start, then longer events first, then those with a time before all-day events, then by title. */
export function sortDayEvents<T extends CalendarEventModel>(events: readonly T[]): T[] {
  return events
    .map((event) => {
      const start = event.fromDate?.date?.getTime() || 0;
      const length = start && (event.toDate?.date?.getTime() ?? start) - start;
      return { event, start, length, isAllDay: isAllDayEvent(event.fieldType, event.fromDate, event.toDate) };
    })
    .sort(
      (a, b) =>
        a.start - b.start ||
        b.length - a.length ||
        Number(a.isAllDay) - Number(b.isAllDay) ||
        a.event.recordTitle.localeCompare(b.event.recordTitle),
    )
    .map(({ event }) => event);
}

/** The days left until a due date, negative when overdue; a completed one is compared with its date of completion. */
export function getOverdueDays({ fromDate, toDate, dueDateStatus }: CalendarEventModel) {
  const updatedOn =
    dueDateStatus?.isComplete && dueDateStatus.statusResult ? dueDateStatus.statusResult.updated_on : null;
  const reference = updatedOn ? utcStringIntoZonedDate(updatedOn) : todayAtTimeZone();
  return (startOfDayUtc(toDate?.date ?? fromDate.date) - startOfDayUtc(reference)) / DAY;
}
