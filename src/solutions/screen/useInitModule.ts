import { useEffect, useRef } from 'react';
import { quietly, type AlertOption } from '@/api/api';
import { useMissedChanges } from '@/live/useMissedChanges';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { getApplication } from '@/report-engine/useCurrentApplication';
import { useRecords } from '@/report-engine/useRecords';
import { useSpotlight } from '@/report-engine/useSpotlight';
import { useSolutionIdContext } from '@/stores/SolutionIdContext';
import { useStores } from '@/stores/useStores';
import { createReportFromWidgetParams, type RecordsWidgetParams } from './createReportFromWidgetParams';

/** Creates the widget's report on the device and loads its records, once per widget. */
export function useInitModule() {
  const { applicationListStore, reportStore } = useStores();
  const { mode, solutionId, applicationId, reportId, widgetParams, setIsReportLoading } =
    useSolutionIdContext();
  const { setApplicationDataInit } = useRecords();
  const { setupSpotlightObjectItems } = useSpotlight();

  const isDrillInMode = mode === 'drillIn';

  const loadRecords = async (params: RecordsWidgetParams, alerts?: AlertOption) => {
    const application =
      applicationListStore.applications.get(applicationId) ?? (await getApplication(applicationId));
    const { enabled = false, limit } = params.display_options?.records_limit ?? {};
    const report = reportStore.getCurrentReport(reportId);
    const { filterWindow, fieldsWindow } = report.state;
    await setApplicationDataInit(
      applicationId,
      reportId,
      enabled ? limit : undefined,
      isDrillInMode ? filterWindow?.new_filters : undefined,
      isDrillInMode ? fieldsWindow?.visibleFields : undefined,
      alerts,
    );
    setupSpotlightObjectItems(application, report);
  };

  const load = async (params: RecordsWidgetParams) => {
    const report = createReportFromWidgetParams({
      initialSolutionId: solutionId,
      initialReportId: reportId,
      initialApplicationId: applicationId,
      params,
      isDrillInMode,
    });
    reportStore.setCurrentReport(report);
    await loadRecords(params);
  };

  const loadOnce = useRef(async () => {
    try {
      if (widgetParams) await load(widgetParams);
    } catch (error) {
      void ErrorReportingService.captureException(error, { applicationId, reportId });
    } finally {
      setIsReportLoading(false);
    }
  });
  useEffect(() => {
    void loadOnce.current();
  }, []);
  useMissedChanges(async () => {
    if (widgetParams) await loadRecords(widgetParams, quietly);
  });
}
