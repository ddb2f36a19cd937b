import type { FieldModel } from '@/model/fields/FieldModel';
import { traitsOf } from '@/model/fields/fieldTypes';
import { CalendarScreen } from '@/navigation/routes';
import { getChosenDateFields } from '@/report-engine/calendarFields';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useNavigateCreateRecord } from '@/ui/navigation/useNavigateCreateRecord';
import { useOpenSheet } from '@/ui/navigation/useOpenSheet';
import { getNewEventValue, type NewEventTime } from './getNewEventValue';

/** Creates records at a time of the calendar. */
export function useCalendarRecord() {
  const { handleNavigateCreateRecord } = useNavigateCreateRecord();
  const openSheet = useOpenSheet();
  const { applicationId, currentApplication, currentReport, currentSolution } = useCurrentSolution();
  /** The calendar's date fields that members can fill in. */
  const dateFields = getChosenDateFields(
    currentApplication.structure,
    currentReport.state?.calendarFieldsWindow?.fields,
  ).filter((field) => !traitsOf(field.field_type).isAudit);

  /** Opens the form of a new record, with that field filled in. */
  const createRecord = (field: FieldModel | undefined, time: NewEventTime, method?: 'navigate' | 'replace') =>
    handleNavigateCreateRecord(
      {
        applicationId,
        solution: currentSolution,
        currentReport,
        linkedApplicationId: '',
        values: field && { [field.slug]: getNewEventValue(field.field_type, time) },
      },
      method,
    );

  return {
    dateFields,
    createRecord,
    /** Asks for the date field first, if the calendar has several. */
    handleCreateRecord(time: NewEventTime) {
      if (dateFields.length > 1) openSheet(CalendarScreen.chooseField, time);
      else createRecord(dateFields[0], time);
    },
  };
}
