import { isAxiosError } from 'axios';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { repeatUntilDone } from '@/utils/repeatUntilDone';

/** The server was not reached, or could not answer for now. */
function isTemporary(error: unknown): boolean {
  if (!isAxiosError(error)) return false;
  const status = error.response?.status ?? 0;
  return error.code !== 'ERR_CANCELED' && (status < 400 || status >= 500 || status === 408 || status === 429);
}

/**
 * Loads what was changed while the app was disconnected, and repeats that until it works. The member has not asked for
 * it: the requests should suppress their alerts.
 */
export function catchUp(load: () => Promise<void>, isWanted: () => boolean): Promise<void> {
  return repeatUntilDone(async () => {
    try {
      await load();
      return true;
    } catch (error) {
      if (isTemporary(error)) return false; // The response interceptor has reported it.
      void ErrorReportingService.captureException(error);
      return true;
    }
  }, isWanted);
}
