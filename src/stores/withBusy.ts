import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { getStores } from './getStores';

/**
 * Runs the action while the busy indicator shows. A failure is reported with the ids and ends here:
 * the result is then undefined.
 */
export async function withBusy<T>(
  action: () => Promise<T>,
  ids?: Record<string, unknown>,
): Promise<T | undefined> {
  const { appStore } = getStores();
  const operation = appStore.registerLoadingOperation();
  try {
    return await action();
  } catch (error) {
    void ErrorReportingService.captureException(error, ids);
    return undefined;
  } finally {
    appStore.unregisterLoadingOperation(operation);
  }
}
