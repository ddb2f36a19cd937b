import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { getStores } from '@/stores/getStores';

/** Notes on the device where the member is in a solution. Nothing waits for it, and nothing fails with it. */
export function rememberPlace(solutionId: string, applicationId: string, reportId?: string): void {
  getStores()
    .localStorageStore.setHistoryData(solutionId, applicationId, reportId)
    .catch((error: unknown) => ErrorReportingService.captureException(error, { solutionId, applicationId }));
}
