import type { ReportState } from '@/model/reports/ReportModel';
import { getStores } from '@/stores/getStores';
import { useSolutionIdContext } from '@/stores/SolutionIdContext';
import { useReport } from './useReport';

/**
 * Saves settings before the views update, where the platform must know them first. Takes only the changed windows, each
 * complete. Rejects when the request fails, and leaves the report unchanged.
 */
export function useSaveWindows() {
  const { upsertReport } = useReport();
  const { reportId: currentReportId } = useSolutionIdContext();
  return async (windows: ReportState, reportId = currentReportId): Promise<void> => {
    await upsertReport({ state: windows }, reportId);
    const { reportStore } = getStores();
    // Read the latest state: other windows may have changed during the request.
    const report = reportStore.getCurrentReport(reportId);
    reportStore.setCurrentReport({ ...report, state: { ...report.state, ...windows } });
  };
}
