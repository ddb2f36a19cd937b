import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { getStores } from '@/stores/getStores';

/**
 * Stores on the device which application and report of a solution the member used last. Never awaited, so
 * errors are only reported.
 */
export function rememberPlace(solutionId: string, applicationId: string, reportId?: string): void {
  getStores()
    .localStorageStore.setHistoryData(solutionId, applicationId, reportId)
    .catch((error: unknown) => ErrorReportingService.captureException(error, { solutionId, applicationId }));
}
