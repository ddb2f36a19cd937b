import { isCancel } from 'axios';
import { isServiceFailure } from '@/api/isServiceFailure';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { repeatUntilDone } from '@/utils/repeatUntilDone';
import { awaitPreviewEnd } from './awaitPreviewEnd';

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
      if (isServiceFailure(error) && !isCancel(error)) return false; // The response interceptor has reported it.
      void ErrorReportingService.captureException(error);
      return true;
    }
  }, isWanted);
}

/** The same for what belongs to the member's own workspace, and not to a template that is previewed. */
export function catchUpWorkspace(load: () => Promise<void>, isWanted: () => boolean): Promise<void> {
  return catchUp(async () => {
    await awaitPreviewEnd();
    if (isWanted()) await load();
  }, isWanted);
}
