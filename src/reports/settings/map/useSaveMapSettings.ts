import { reaction, runInAction } from 'mobx';
import { useEffect } from 'react';
import { heldReport } from '@/live/heldReport';
import type { MapSettings, ReportModel } from '@/model/reports/ReportModel';
import { holdWork } from '@/navigation/unsavedWork';
import { useChangeReport, useIsUntouched } from '@/report-engine/useChangeReport';
import { changeHere } from '@/stores/changeStored';
import { noticeDeleted } from '@/stores/noticeDeleted';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { layOver } from '@/utils/layOver';
import { isEqual } from '@/utils/lists';
import { useLatest } from '@/utils/useLatest';
import { getMapSettings } from '../../map/getMapSettings';

const withSettings = (report: ReportModel, settings: MapSettings): ReportModel => ({
  ...report,
  map_state: { ...report.map_state, settings },
});

/**
 * The map shows each change at once. Saves them together when the calling screen is closed; if that fails, the map has
 * its former settings again.
 */
export function useSaveMapSettings() {
  const { reportStore } = useStores();
  const { reportId } = useCurrentSolution();
  const changeReport = useChangeReport();
  const isUntouched = useIsUntouched();
  const save = useLatest((opened: MapSettings, mine: MapSettings) => {
    if (isUntouched(mine, opened)) return;
    void changeReport(
      ({ map_state: stored, ...report }) => {
        const settings = layOver(getMapSettings({ map_state: stored }), opened, mine);
        return { ...report, map_state: { ...stored, settings } };
      },
      { isShownAtOnce: true, isEditor: true },
    ).catch(noticeDeleted);
  });
  useEffect(() => {
    const read = () => getMapSettings(reportStore.getCurrentReport(reportId));
    const opened = read();
    let mine = opened;
    // The store can only change settings that are there.
    reportStore.setCurrentReport(withSettings(reportStore.getCurrentReport(reportId), opened));
    // A reload replaces the report, which would drop what is not saved yet.
    const takeBack = changeHere(heldReport(reportId), (report) =>
      withSettings(report, layOver(getMapSettings(report), opened, mine)),
    );
    let release: (() => void) | undefined;
    const stopReading = reaction(read, (settings) => {
      mine = settings;
      release?.();
      release = isEqual(mine, opened) ? undefined : holdWork();
    });
    return () => {
      stopReading();
      release?.();
      // In one action, because `save` shows the change again.
      runInAction(() => {
        takeBack();
        reportStore.setCurrentReport(withSettings(reportStore.getCurrentReport(reportId), opened));
        // The latest function is wanted here.
        // oxlint-disable-next-line react/exhaustive-deps
        save.current(opened, mine);
      });
    };
  }, [reportStore, reportId, save]);
}
