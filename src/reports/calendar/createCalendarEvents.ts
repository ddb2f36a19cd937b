import { getChoice } from '@/fields/choices';
import type { CalendarEventModel, CalendarEventSource } from '@/fields/dates/CalendarEventModel';
import { getEvents } from '@/fields/dates/calendarEvents';
import { readDateRange } from '@/fields/dates/dateRanges';
import { readDateValue } from '@/fields/dates/dateValues';
import { memberOf, plainText, singleValue, statusOf, textMember } from '@/fields/readValue';
import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import type { RecordModel } from '@/model/records/RecordModel';
import type { CalendarFieldColor, CalendarFieldModel } from '@/model/reports/ReportModel';
import { keepBeside, type Records } from '@/report-engine/pipeline/keepBeside';
import { filterMap } from '@/utils/lists';
import { type DayStart, getDaySpan } from './eventDays';

type DueDateStatus = CalendarEventSource['dueDateStatus'];

/** Reads the status that completes a due date; undefined for fields that are not linked to one. */
function createStatusReader(field: FieldModel, structure: readonly FieldModel[]) {
  const { linked_field: statusSlug } = field.params;
  const statusField = statusSlug ? structure.find(({ slug }) => slug === statusSlug) : undefined;
  if (!statusField) return undefined;
  return (record: RecordModel): DueDateStatus => {
    const status = record[statusField.slug];
    return {
      statusResult: status
        ? { updated_on: readDateValue({ date: memberOf(status, 'updated_on') })?.date ?? null }
        : false,
      // Several statuses can count as complete, such as "Done" and "Declined".
      isComplete: getChoice(statusField, statusOf(status))?.is_complete === true,
    };
  };
}

/** The dates of a value, whatever its type. */
function readDates(type: FieldType, value: unknown) {
  switch (type) {
    case FieldType.firstcreatedfield:
    case FieldType.lastupdatedfield:
      return { on: textMember(value, 'on') };
    case FieldType.datefield:
      return readDateValue(value);
    default:
      return readDateRange(value);
  }
}

/** Whether the calendar has an event for the value. */
export function isDateExist(value: unknown, fieldType: FieldType): boolean {
  return Object.values(readDates(fieldType, value) ?? {}).some(Boolean);
}

/** Before the first and after the last visible day, because the stored dates are in UTC. */
const MARGIN = 2 * 24 * 60 * 60 * 1000;

/** The texts of a value's first and last date; empty without a date. */
function readPeriod(value: unknown): readonly [start: string, end: string] {
  const single = singleValue(value);
  const start =
    textMember(single, 'date') ||
    textMember(single, 'on') ||
    textMember(memberOf(single, 'from_date'), 'date');
  const end = textMember(memberOf(single, 'to_date'), 'date') || start;
  return [start || end, end];
}

/**
 * Returns a function that gives the events of records on consecutive days: field by field, in the order of the
 * settings. The events of unchanged records keep their identity.
 */
export function createCalendarEvents(
  entries: readonly CalendarFieldModel[],
  structure: readonly FieldModel[],
): (records: Records, days: readonly DayStart[]) => CalendarEventModel[] {
  const sources = filterMap(entries, ({ slug, color }) => {
    const field = structure.find((each) => each.slug === slug);
    if (!field) return undefined;
    const known = new WeakMap<RecordModel, CalendarEventModel | null>();
    const toEvent = createEventReader(field, color, structure);
    return {
      // Compared as texts, because to parse all dates of a large table would take too long.
      getPeriods: keepBeside((record) => readPeriod(record[slug])),
      getEvent(record: RecordModel) {
        let event = known.get(record);
        if (event === undefined) known.set(record, (event = toEvent(record) ?? null));
        return event;
      },
    };
  });
  return (records, days) => {
    const first = new Date(days[0]! - MARGIN).toISOString();
    const last = new Date(days.at(-1)! + MARGIN).toISOString();
    return sources.flatMap(({ getPeriods, getEvent }) => {
      const periods = getPeriods(records);
      return filterMap(records, (record, position) => {
        const [start, end] = periods[position]!;
        // The stored order of a range may be reversed.
        const mayBeShown = (start >= first || end >= first) && (start <= last || end <= last);
        const event = mayBeShown && getEvent(record);
        return event && getDaySpan(event, days) ? event : undefined;
      });
    });
  };
}

/** Returns a function that turns a record's date into an event; undefined without a date. */
export function createEventReader(
  field: FieldModel,
  color: CalendarFieldColor,
  structure: readonly FieldModel[],
): (record: RecordModel) => CalendarEventModel | undefined {
  const { field_type: fieldType, label: fieldLabel, slug } = field;
  const readStatus = createStatusReader(field, structure);
  return (record) =>
    getEvents([
      {
        ...readDates(fieldType, record[slug]),
        recordId: record.id,
        recordTitle: plainText(record.title),
        slug,
        fieldLabel,
        fieldType,
        color,
        dueDateStatus: readStatus?.(record),
      },
    ])[0];
}
