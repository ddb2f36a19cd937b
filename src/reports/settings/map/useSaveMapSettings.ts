import { useEffect } from 'react';
import { useReport } from '@/report-engine/useReport';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { useIsViewOnly } from '@/stores/useWorkspacePermissions';
import { isEqual } from '@/utils/lists';
import { useLatest } from '@/utils/useLatest';
import { getMapSettings } from '../../map/getMapSettings';

/** Saves the map settings once, when the calling screen is closed and something has changed since it was opened. */
export function useSaveMapSettings() {
  const { reportStore } = useStores();
  const { reportId } = useCurrentSolution();
  const { upsertReport } = useReport();
  const isViewOnly = useIsViewOnly();
  const save = useLatest((mapState: object) =>
    // The client has shown an alert for a failed request, and the change stays on this device.
    isViewOnly ? undefined : upsertReport({ map_state: mapState }, reportId).catch(() => undefined),
  );
  useEffect(() => {
    const report = reportStore.getCurrentReport(reportId);
    const settings = getMapSettings(report);
    // The store can only change settings that are there.
    reportStore.setCurrentReport({ ...report, map_state: { ...report.map_state, settings } });
    return () => {
      const changed = reportStore.getCurrentReport(reportId);
      if (changed.id !== report.id || !changed.map_state || isEqual(changed.map_state.settings, settings))
        return;
      // Also updates the list of reports, from which the report may be opened again.
      reportStore.setCurrentReport(changed);
      // The latest function is wanted here.
      // oxlint-disable-next-line react/exhaustive-deps
      void save.current(changed.map_state);
    };
  }, [reportStore, reportId, save]);
}
