import { useEffect } from 'react';
import type { CalendarEventModel } from '@/fields/dates/CalendarEventModel';
import type { RouteParams } from '@/navigation/RouteParams';
import { useParams } from '@/navigation/useParams';
import { useSetParams } from '@/navigation/useSetParams';
import { getStores } from '@/stores/getStores';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useLatest } from '@/utils/useLatest';
import { createEventReader } from './createCalendarEvents';

type Wanted = NonNullable<RouteParams['SolutionView']['event']>;

/** Calls back with the event that the solution screen's parameter asks for, once for each request. */
export function useWantedEvent(onWanted: (event: CalendarEventModel) => void): void {
  const { event } = useParams('SolutionView');
  const setParams = useSetParams('SolutionView');
  const { applicationId, currentApplication, currentReport, isScreenMode } = useCurrentSolution();
  const wanted = isScreenMode ? event : undefined;

  const lead = useLatest(({ recordId, eventSlug }: Wanted) => {
    // Removed, so that the same event can be asked for again.
    setParams({ event: undefined });
    const { structure } = currentApplication;
    const field = structure.find(({ slug }) => slug === eventSlug);
    const entry = currentReport.state?.calendarFieldsWindow?.fields?.find(({ slug }) => slug === eventSlug);
    const record = getStores().solutionRecordsStore.getRecord(applicationId, recordId);
    if (!field || !entry || !record) return;
    const found = createEventReader(field, entry.color, structure)(record);
    if (found) onWanted(found);
  });
  useEffect(() => {
    if (wanted) lead.current(wanted);
  }, [wanted, lead]);
}
