import type { ReportView } from '@/model/reports/ReportView';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { useOneAtATime } from '@/utils/useOneAtATime';
import { useCreateReport } from './useCreateReport';

/** Creates a report with the default settings and opens it. Never rejects. */
export function useAddReport() {
  const createReport = useCreateReport();
  return useOneAtATime(async (view: ReportView, folderId?: string) => {
    try {
      await createReport(view, folderId);
    } catch (error) {
      void ErrorReportingService.captureException(error, { view });
    }
  });
}
