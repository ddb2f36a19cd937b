import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { getStores } from './getStores';
import { noticeDeleted } from './noticeDeleted';

/**
 * Shows the busy indicator while the action runs. An error is reported with the given ids and not thrown: the
 * result is undefined then.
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
    if (!noticeDeleted(error)) void ErrorReportingService.captureException(error, ids);
    return undefined;
  } finally {
    appStore.unregisterLoadingOperation(operation);
  }
}
