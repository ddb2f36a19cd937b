import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { ofWorkspace } from '@/utils/ofWorkspace';

const running = ofWorkspace(new Map<string, Promise<void>>());

/**
 * Loads again, behind what is shown, what this device has held for a while: others may have changed it, and only what is
 * open is pushed. Call it whenever the thing comes on the screen anew. When it fails, the old state stays.
 *
 * @param key so that two callers share one request
 */
export function renew(key: string, load: () => Promise<unknown>): Promise<void> {
  const current = running.get(key);
  if (current) return current;
  const next = load()
    .then(() => undefined, ErrorReportingService.captureException)
    // Another one may be running by then, in the next workspace.
    .finally(() => running.get(key) === next && running.delete(key)) as Promise<void>;
  running.set(key, next);
  return next;
}
