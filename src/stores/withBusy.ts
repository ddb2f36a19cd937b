import { navigationRef } from '@/navigation/navigationRef';
import { watchScreen } from '@/navigation/watchScreen';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { getStores } from './getStores';
import { noticeDeleted } from './noticeDeleted';
import { LONGEST_WAIT } from './whileSaving';

/** Calls the function once the member has left the screen, but not before the longest wait. Returns how to stop this. */
function whenGivenUp(release: () => void): () => void {
  const isStillHere = watchScreen();
  let stopListening = () => {};
  const check = () => {
    // During a sign-in it stays: a second one would lose its tokens when the first fails late.
    if (isStillHere() || !getStores().accountStore.accountId) return;
    stopListening();
    release();
  };
  const timer = setTimeout(() => {
    stopListening = navigationRef.addListener('state', check);
    check();
  }, LONGEST_WAIT);
  return () => {
    clearTimeout(timer);
    stopListening();
  };
}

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
  const release = () => appStore.unregisterLoadingOperation(operation);
  const stopWaiting = whenGivenUp(release);
  try {
    return await action();
  } catch (error) {
    if (!noticeDeleted(error)) void ErrorReportingService.captureException(error, ids);
    return undefined;
  } finally {
    stopWaiting();
    release();
  }
}
