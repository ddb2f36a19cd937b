import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { useReport } from '@/report-engine/useReport';
import { getStores } from '@/stores/getStores';
import { useSolutionIdContext } from '@/stores/SolutionIdContext';

/** Changes which fields of an application the current report shows. */
export function useColumns() {
  const { reportId } = useSolutionIdContext();
  const { upsertReport } = useReport();

  /** The change shows at once. Resolves when it is saved; a failure is only reported. */
  return async (applicationId: string, change: (slugs: string[]) => string[]): Promise<void> => {
    const { reportStore } = getStores();
    const report = reportStore.getCurrentReport(reportId);
    // The form of a record in another table can lie over the report.
    if (report.application !== applicationId) return;
    const held = report.state?.fieldsWindow;
    const fieldsWindow = { ...held, visibleFields: change(held?.visibleFields ?? []) };
    reportStore.setCurrentReport({ ...report, state: { ...report.state, fieldsWindow } });
    try {
      await upsertReport({ state: { fieldsWindow } }, report.id);
    } catch (error) {
      void ErrorReportingService.captureException(error, { applicationId, reportId: report.id });
    }
  };
}
