import { runInAction } from 'mobx';
import { useEffect } from 'react';
import type { MapSettings } from '@/model/reports/ReportModel';
import { useChangeReport } from '@/report-engine/useChangeReport';
import { noticeDeleted } from '@/stores/noticeDeleted';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { layOver } from '@/utils/layOver';
import { isEqual } from '@/utils/lists';
import { useLatest } from '@/utils/useLatest';
import { getMapSettings } from '../../map/getMapSettings';

/**
 * The map shows each change at once. Saves them together when the calling screen is closed; if that fails, the map has
 * its former settings again.
 */
export function useSaveMapSettings() {
  const { reportStore } = useStores();
  const { reportId } = useCurrentSolution();
  const changeReport = useChangeReport();
  const save = useLatest((opened: MapSettings, mine: MapSettings) =>
    changeReport(
      ({ map_state: stored, ...report }) => {
        const settings = layOver(getMapSettings({ map_state: stored }), opened, mine);
        return { ...report, map_state: { ...stored, settings } };
      },
      { isShownAtOnce: true },
    ).catch(noticeDeleted),
  );
  useEffect(() => {
    const show = (settings: MapSettings) => {
      const report = reportStore.getCurrentReport(reportId);
      reportStore.setCurrentReport({ ...report, map_state: { ...report.map_state, settings } });
    };
    const opened = getMapSettings(reportStore.getCurrentReport(reportId));
    // The store can only change settings that are there.
    show(opened);
    return () => {
      const mine = getMapSettings(reportStore.getCurrentReport(reportId));
      if (isEqual(mine, opened)) return;
      // In one action, because `save` shows the change again.
      runInAction(() => {
        show(opened);
        // The latest function is wanted here.
        // oxlint-disable-next-line react/exhaustive-deps
        void save.current(opened, mine);
      });
    };
  }, [reportStore, reportId, save]);
}
