import { useMemo } from 'react';
import type { CalendarEventModel } from '@/fields/dates/CalendarEventModel';
import { UserTimezone } from '@/fields/dates/UserTimezone';
import type { CalendarFieldModel } from '@/model/reports/ReportModel';
import { useReportRecords } from '@/report-engine/useReportRecords';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { createCalendarEvents } from './createCalendarEvents';
import type { DayStart } from './eventDays';

const noFields: readonly CalendarFieldModel[] = [];

/** The current report's events on consecutive days: one for each record and date field. */
export function useCalendarEvents(days: readonly DayStart[]): readonly CalendarEventModel[] {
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
  return useMemo(() => createEvents(records, days), [createEvents, records, days]);
}
