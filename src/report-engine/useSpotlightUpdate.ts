import { reaction } from 'mobx';
import { useEffect, useState } from 'react';
import type { ReportModel } from '@/model/reports/ReportModel';
import { getStores } from '@/stores/getStores';
import { useSolutionIdContext } from '@/stores/SolutionIdContext';
import { useStores } from '@/stores/useStores';
import { findChanges } from './pipeline/listChanges';
import { useDueTimes } from './useDueTimes';
import { setupSpotlightObjectItems, updateSpotlight } from './useSpotlight';
import { useToday } from './useToday';

/** The fields in the conditions of the highlighting rules. */
function getRuleFields({ state }: ReportModel): string[] {
  const rules = state?.spotlightWindow?.spotlights ?? [];
  return [...new Set(rules.flatMap(({ filter }) => filter.fields.map(({ field }) => field)))];
}

/** Updates the highlighting when rules or records change. Call it once per view. */
export function useSpotlightUpdate(): void {
  const { applicationId, reportId } = useSolutionIdContext();
  const { reportStore, reportToEditStore } = useStores();
  const { spotlightDataUpdateCounter } = reportToEditStore;
  // A record becomes overdue without a change, and a new day moves the periods of all dates.
  const passedDueTimes = useDueTimes(applicationId, getRuleFields(reportStore.getCurrentReport(reportId)));
  const today = useToday();
  const [openedOn] = useState(today);

  useEffect(() => {
    if (spotlightDataUpdateCounter === 0 && passedDueTimes === 0 && today === openedOn) return;
    const { applicationListStore, reportStore } = getStores();
    setupSpotlightObjectItems(
      applicationListStore.getCurrentApplication(applicationId),
      reportStore.getCurrentReport(reportId),
    );
  }, [spotlightDataUpdateCounter, passedDueTimes, today, openedOn, applicationId, reportId]);

  useEffect(() => {
    const { applicationListStore, reportStore, solutionRecordsStore } = getStores();
    return reaction(
      () => solutionRecordsStore.getRecords(applicationId),
      (records, before) => {
        const changes = findChanges(before, records);
        const changed = changes ? changes.added.map((position) => records[position]!) : records;
        if (changed.length === 0) return;
        updateSpotlight(
          applicationListStore.getCurrentApplication(applicationId),
          reportStore.getCurrentReport(reportId),
          changed,
        );
      },
    );
  }, [applicationId, reportId]);
}
