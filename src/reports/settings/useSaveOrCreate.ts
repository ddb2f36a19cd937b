import type { ReportModel } from '@/model/reports/ReportModel';
import type { ReportView } from '@/model/reports/ReportView';
import { useChangeReport } from '@/report-engine/useChangeReport';
import type { Change } from '@/stores/changeStored';
import { useIsViewOnly } from '@/stores/useWorkspacePermissions';
import { useCreateReport } from '../switch-report/useCreateReport';

interface NewReport {
  createReportType?: ReportView;
  folderId?: string;
}

/**
 * Saves the field that a map or calendar needs: in the current report, or in a new one if the sheet was opened to
 * create it. Rejects when the request fails.
 */
export function useSaveOrCreate({ createReportType, folderId }: NewReport) {
  const isViewOnly = useIsViewOnly();
  const changeReport = useChangeReport();
  const createReport = useCreateReport();
  // The preview of a template changes on this device only.
  const newView = isViewOnly ? undefined : createReportType;
  return {
    isNew: newView !== undefined,
    save: (change: Change<ReportModel>) =>
      newView ? createReport(newView, folderId, change) : changeReport(change),
  };
}
