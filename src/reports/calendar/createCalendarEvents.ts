import { readDateRange } from '@/cells/parts/useDueDate';
import type { CalendarEventModel, CalendarEventSource } from '@/fields/dates/CalendarEventModel';
import { getEvents } from '@/fields/dates/calendarEvents';
import { readDateValue } from '@/fields/dates/dateValues';
import { memberOf, plainText, textMember } from '@/fields/readValue';
import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import type { RecordModel } from '@/model/records/RecordModel';
import type { CalendarFieldModel } from '@/model/reports/ReportModel';
import { keepBeside, type Records } from '@/report-engine/pipeline/keepBeside';
import { filterMap } from '@/utils/lists';

type DueDateStatus = CalendarEventSource['dueDateStatus'];

/** Reads the status that completes a due date; undefined for fields that are not linked to one. */
function createStatusReader(field: FieldModel, structure: readonly FieldModel[]) {
  const { linked_field: statusSlug } = field.params;
  const statusField = statusSlug ? structure.find(({ slug }) => slug === statusSlug) : undefined;
  if (!statusField) return undefined;
  const completing = statusField.params.choices?.find((choice) => choice.is_complete);
  return (record: RecordModel): DueDateStatus => {
    const status = record[statusField.slug];
    return {
      statusResult: status ? { updated_on: textMember(status, 'updated_on') || null } : false,
      isComplete: completing !== undefined && memberOf(status, 'value') === completing.value,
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

/**
 * Returns a function that turns records into the calendar's events: field by field, in the order of the settings. A
 * changed record only gets new events itself.
 */
export function createCalendarEvents(
  entries: readonly CalendarFieldModel[],
  structure: readonly FieldModel[],
): (records: Records) => CalendarEventModel[] {
  const sources = filterMap(entries, ({ slug, color }) => {
    const field = structure.find((each) => each.slug === slug);
    return field && { field, color, readStatus: createStatusReader(field, structure) };
  });
  const eventsBeside = keepBeside((record) =>
    sources.map(({ field, color, readStatus }) => {
      const { field_type: fieldType, label: fieldLabel, slug } = field;
      const [event] = getEvents([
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
      ]);
      return event;
    }),
  );
  return (records) => {
    const beside = eventsBeside(records);
    return sources.flatMap((_, index) => filterMap(beside, (events) => events[index]));
  };
}
