import { FAVORITE_FOLDER_ID } from '@/model/reports/reportFolders';
import type { ReportModel } from '@/model/reports/ReportModel';
import { ReportView } from '@/model/reports/ReportView';
import { navigate } from '@/navigation/navigationRef';
import { SolutionScreens } from '@/navigation/routes';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { getStores } from '@/stores/getStores';
import { useSolutionIdContext } from '@/stores/SolutionIdContext';
import { holdsWholeTable, showHeldRecords } from './heldTable';
import { REPORT_ON_SCREEN, startLoad } from './newestLoad';
import { openFolder } from './openFolder';
import { rememberPlace } from './rememberPlace';
import { useRecords } from './useRecords';
import { useReportRoute } from './useReportRoute';

/** Switches the solution screen to another report of the current application. */
export function useSwitchReport() {
  const { applicationId, reportId, setReportId } = useSolutionIdContext();
  const { setApplicationDataInit } = useRecords();
  const { noteChoice } = useReportRoute();

  /** Makes the report current, without loading its records. */
  const setReport = (report: ReportModel, shouldNavigate = true) => {
    const { findRecordStore, highlightedFieldsStore, reportStore } = getStores();
    findRecordStore.resetFindQuery();
    highlightedFieldsStore.clear(report.id);
    findRecordStore.clearIsFindOpened();
    openFolder(report);
    rememberPlace(report.solution, applicationId, report.id);
    reportStore.setCurrentReport(report);
    reportStore.setReportView(report.id, report.view_mode);
    setReportId(report.id);
    noteChoice({ reportId: report.id });
    if (shouldNavigate) navigate(SolutionScreens.solutionView, { mainSolutionId: report.solution });
  };

  /**
   * Makes the report current and loads its records. Never rejects. When the whole table is here already,
   * the report can be used in the meantime.
   */
  const switchReport = async (chosen: ReportModel, shouldNavigate = true) => {
    const { reportListStore, solutionStore } = getStores();
    const isNewest = startLoad(REPORT_ON_SCREEN);
    // The favorites folder contains copies, with a folder and order of their own.
    const isCopy = chosen.parent_folder === FAVORITE_FOLDER_ID;
    const report = (isCopy && reportListStore.reports.find(({ id }) => id === chosen.id)) || chosen;
    let isHeld = false;
    try {
      isHeld = report.view_mode !== ReportView.dashboard && holdsWholeTable(applicationId, reportId);
      setReport(report, shouldNavigate);
      if (isHeld) showHeldRecords(applicationId, report.id);
      else solutionStore.setIsLoading(true);
      if (report.view_mode === ReportView.dashboard) return;
      await setApplicationDataInit(applicationId, report.id);
    } catch (error) {
      void ErrorReportingService.captureException(error, { applicationId, reportId: report.id });
      // Records that are here already stay: pushed changes keep them up to date.
      if (isNewest() && !isHeld) solutionStore.setHasFailedToLoad(true);
    } finally {
      if (isNewest()) solutionStore.setIsLoading(false);
    }
  };

  return { setReport, switchReport };
}
