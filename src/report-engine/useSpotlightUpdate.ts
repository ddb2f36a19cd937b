import { reaction } from 'mobx';
import { useEffect } from 'react';
import { getStores } from '@/stores/getStores';
import { useSolutionIdContext } from '@/stores/SolutionIdContext';
import { useStores } from '@/stores/useStores';
import { findChanges } from './pipeline/listChanges';
import { setupSpotlightObjectItems, updateSpotlight } from './useSpotlight';

/** Updates the highlighting when rules or records change. Call it once per view. */
export function useSpotlightUpdate(): void {
  const { applicationId, reportId } = useSolutionIdContext();
  const { spotlightDataUpdateCounter } = useStores().reportToEditStore;

  useEffect(() => {
    if (spotlightDataUpdateCounter === 0) return;
    const { applicationListStore, reportStore } = getStores();
    setupSpotlightObjectItems(
      applicationListStore.getCurrentApplication(applicationId),
      reportStore.getCurrentReport(reportId),
    );
  }, [spotlightDataUpdateCounter, applicationId, reportId]);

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
