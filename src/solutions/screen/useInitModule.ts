import { useEffect, useLayoutEffect } from 'react';
import { quietly } from '@/api/api';
import { useMissedChanges } from '@/live/useMissedChanges';
import { getRecordsPlace, startLoad } from '@/report-engine/newestLoad';
import { getApplication } from '@/report-engine/useCurrentApplication';
import { useRecords } from '@/report-engine/useRecords';
import { useSpotlight } from '@/report-engine/useSpotlight';
import { useSolutionIdContext } from '@/stores/SolutionIdContext';
import { useStores } from '@/stores/useStores';
import { useLoad } from '@/ui/hooks/useLoad';
import { useLatest } from '@/utils/useLatest';
import { createReportFromWidgetParams, type RecordsWidgetParams } from './createReportFromWidgetParams';

/** Creates the widget's report on the device and loads its records, once per widget. */
export function useInitModule() {
  const { applicationListStore, reportStore } = useStores();
  const {
    mode,
    solutionId,
    applicationId,
    reportId,
    widgetParams = {},
    setIsReportLoading,
  } = useSolutionIdContext();
  const { setApplicationDataInit } = useRecords();
  const { setupSpotlightObjectItems } = useSpotlight();

  const isDrillInMode = mode === 'drillIn';

  const loadRecords = async () => {
    const application =
      applicationListStore.applications.get(applicationId) ?? (await getApplication(applicationId));
    const { enabled = false, limit } =
      (widgetParams as RecordsWidgetParams).display_options?.records_limit ?? {};
    const report = reportStore.getCurrentReport(reportId);
    const { filterWindow, fieldsWindow } = report.state;
    await setApplicationDataInit(
      applicationId,
      reportId,
      enabled ? limit : undefined,
      isDrillInMode ? filterWindow?.new_filters : undefined,
      isDrillInMode ? fieldsWindow?.visibleFields : undefined,
      quietly,
    );
    setupSpotlightObjectItems(application, report);
  };

  const create = useLatest(() => {
    const report = createReportFromWidgetParams({
      initialSolutionId: solutionId,
      initialReportId: reportId,
      initialApplicationId: applicationId,
      params: widgetParams,
      isDrillInMode,
    });
    reportStore.setCurrentReport(report);
    reportStore.setReportView(reportId, report.view_mode);
  });
  // A layout effect, because the views below must not show the report of an earlier drill-in.
  useLayoutEffect(() => create.current(), [create]);

  const { isLoading, hasFailed, retry } = useLoad(reportId, loadRecords);
  useEffect(() => setIsReportLoading(isLoading), [isLoading, setIsReportLoading]);
  // A response that arrives after leaving would add its records to the next report's.
  useEffect(() => () => void startLoad(getRecordsPlace(reportId, true)), [reportId]);
  useMissedChanges(async () => {
    if (!hasFailed) await loadRecords();
  });
  return { hasFailed, retry };
}
