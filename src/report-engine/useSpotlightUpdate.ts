import { useEffect } from 'react';
import { getStores } from '@/stores/getStores';
import { useSolutionIdContext } from '@/stores/SolutionIdContext';
import { useStores } from '@/stores/useStores';
import { setupSpotlightObjectItems } from './useSpotlight';

/** Colours the report anew when its highlighting rules arrive from the platform. Call it once in a view, inside `observer`. */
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
}
