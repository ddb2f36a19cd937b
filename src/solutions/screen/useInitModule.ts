import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { isDeleted, quietly } from '@/api/api';
import { reloadApplication } from '@/live/loadApplication';
import { useMissedChanges } from '@/live/useMissedChanges';
import { useRenewed } from '@/live/useRenewed';
import { getRecordsLimit } from '@/report-engine/getRecordsLimit';
import { getWidgetFilter } from '@/report-engine/getWidgetFilter';
import { getRecordsPlace, startLoad } from '@/report-engine/newestLoad';
import { useWidgetRecords } from '@/report-engine/useWidgetRecords';
import { hasTable } from '@/stores/hasTable';
import { useSolutionIdContext } from '@/stores/SolutionIdContext';
import { useStores } from '@/stores/useStores';
import { useLoad } from '@/ui/hooks/useLoad';
import { useRecordPushes } from './useRecordPushes';
import { useWidgetReport } from './useWidgetReport';

/** Creates the widget's report on the device, loads its records, and keeps them complete. */
export function useInitModule() {
  const { applicationListStore, reportStore, solutionRecordsStore } = useStores();
  const context = useSolutionIdContext();
  const { applicationId, reportId, setIsReportLoading } = context;
  const isFocused = useIsFocused();
  const { loadWidgetRecords, loadChangedRecords } = useWidgetRecords();
  const limit = getRecordsLimit(context.widgetParams);
  const isLimited = limit !== undefined;
  useWidgetReport();

  const loadRecords = async () => {
    const isHere = applicationListStore.applications.has(applicationId);
    if (!isHere && !(await reloadApplication(applicationId))) return;
    try {
      await loadWidgetRecords(quietly);
    } catch (error) {
      if (!isDeleted(error) || (await reloadApplication(applicationId))) throw error;
    }
  };

  // Without a limit, all records are here already that a filter widget can leave.
  const filter = isLimited ? JSON.stringify(getWidgetFilter(context)) : '';
  const { isLoading, hasFailed, retry } = useLoad(`${reportId} ${limit} ${filter}`, loadRecords);
  const isLoaded = !isLoading && !hasFailed;
  // Others can delete the application, or take away this member's access.
  const isGone = isLoaded && !hasTable(applicationId);
  useEffect(() => setIsReportLoading(isLoading), [isLoading, setIsReportLoading]);

  const hasRecords = solutionRecordsStore.hasRecordsOfReport(applicationId, reportId);
  const isIncomplete = isFocused && isLoaded && !isGone && !hasRecords;
  useEffect(() => {
    if (isIncomplete) retry();
  }, [isIncomplete, retry]);

  // A late response would add its records to those of the report that is opened next.
  useEffect(() => () => void startLoad(getRecordsPlace(reportId, true)), [reportId]);

  // In a limited list, any change may move another record up.
  const isKnown = (id: string) =>
    !isLimited && Boolean(solutionRecordsStore.reportRecordMaps.get(reportId)?.has(id));
  useRecordPushes({ applicationId, reportId, isReady: isLoaded && hasRecords }, isKnown, loadChangedRecords);
  useMissedChanges(async () => {
    if (isLoaded) await loadRecords();
  }, true);
  const conditions = [
    reportStore.getCurrentReport(reportId).state?.filterWindow?.new_filters,
    getWidgetFilter(context),
  ].flatMap((window) => window?.conditions ?? []);
  useRenewed(loadRecords, { filter: { conditions }, isReady: isLoaded });
  return { hasFailed, isGone, retry };
}
