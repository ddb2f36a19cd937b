import { useMemo } from 'react';
import type { CalendarEventModel } from '@/fields/dates/CalendarEventModel';
import { UserTimezone } from '@/fields/dates/UserTimezone';
import type { CalendarFieldModel } from '@/model/reports/ReportModel';
import { useReportRecords } from '@/report-engine/useReportRecords';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { createCalendarEvents } from './createCalendarEvents';

const noFields: readonly CalendarFieldModel[] = [];

/** The events of the current report: one for each record and date field. */
export function useCalendarEvents(): readonly CalendarEventModel[] {
  const { currentApplication, currentReport } = useCurrentSolution();
  const { structure } = currentApplication;
  const fields = currentReport.state?.calendarFieldsWindow?.fields ?? noFields;
  const timeZone = UserTimezone.default().getUserTimezone();
  const createEvents = useMemo(
    () => createCalendarEvents(fields, structure),
    // oxlint-disable-next-line react/exhaustive-deps -- events hold the local time of the member's time zone
    [fields, structure, timeZone],
  );
  const records = useReportRecords('list');
  return useMemo(() => createEvents(records), [createEvents, records]);
}
