import { CalendarDate } from '@/fields/dates/CalendarDate';
import { getFormattedDateRange, readDateRange } from '@/fields/dates/dateRanges';
import { readDateValue } from '@/fields/dates/dateValues';
import { UserTimezone } from '@/fields/dates/UserTimezone';
import { useToday } from '@/fields/dates/useToday';
import { memberOf } from '@/fields/readValue';
import { useTranslation } from '@/i18n/useTranslation';
import type { FieldParamsModel } from '@/model/fields/FieldModel';
import { getSetting } from '@/model/fields/missingSettings';
import { isRecordDeleted } from '@/model/records/RecordModel';
import type { ApplicationModel } from '@/model/solutions/ApplicationModel';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { filterMap } from '@/utils/lists';
import { getReducedField } from './formulaReduceStructure';
import { getDueText } from './getDueText';
import { useDateLocale } from './useDateLocale';

/**
 * The number of days until or since a due date, and its texts. The reference day is today or, for a completed
 * status, the day on which the status changed.
 */
export function useDueDate(
  value?: unknown,
  _slug?: string,
  recordId = '',
  params?: FieldParamsModel,
  application?: ApplicationModel,
) {
  const { t } = useTranslation();
  const locale = useDateLocale();
  const { solutionRecordsStore } = useStores();
  const current = useCurrentSolution();
  const today = useToday();
  const isComplete = memberOf(value, 'status_is_completed') === true;

  function getCompletionTime(): string {
    const { structure } = application ?? current.currentApplication;
    const statusField = getReducedField(structure, params?.linked_field ?? '');
    const record = solutionRecordsStore.getRecord(current.applicationId, recordId);
    const status = statusField && record && !isRecordDeleted(record) ? record[statusField.slug] : undefined;
    // The value's own timestamp comes first: in a lookup, the date and its status belong to another record.
    const times = [memberOf(value, 'status_updated_on'), memberOf(status, 'updated_on')];
    return filterMap(times, (date) => readDateValue({ date })?.date)[0] ?? new Date().toISOString();
  }

  function getOverdueDays(dueDate: unknown, isAbsolute: boolean): number {
    const { from_date, to_date } = readDateRange(dueDate);
    const end = to_date ?? from_date;
    if (!end) return 0;
    const timeZone = UserTimezone.default().getUserTimezone();
    const reference = isComplete
      ? CalendarDate.fromDateWithTimeZone(getCompletionTime(), timeZone)
      : new CalendarDate(today);
    const days = CalendarDate.fromStored(end, timeZone).getDifferenceInDays(reference);
    return isAbsolute ? Math.abs(days) : days;
  }

  return {
    isComplete,
    displayFormat: locale.local_date_format,
    getOverdueDays,
    getFormattedDate: (dueDate: unknown) =>
      getFormattedDateRange(
        readDateRange(dueDate),
        getSetting('duedatefield', params, 'display_format'),
        locale,
      ),
    hasDueDate(dueDate: unknown) {
      const { from_date, to_date } = readDateRange(dueDate);
      return Boolean(from_date || to_date);
    },
    getDueText: (dueDate: unknown) => getDueText(t, getOverdueDays(dueDate, false), isComplete),
  };
}
