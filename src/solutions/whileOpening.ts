import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { SOLUTION_SCREEN, startLoad } from '@/report-engine/newestLoad';
import { getStores } from '@/stores/getStores';

/**
 * Loads another table of the open solution, with a loading indicator on its screen. Never rejects: after a failure, the
 * screen offers to try again, because without its records the table would look empty.
 */
export async function whileOpening(applicationId: string, load: () => Promise<unknown>): Promise<void> {
  const { solutionStore } = getStores();
  const isNewest = startLoad(SOLUTION_SCREEN);
  solutionStore.setIsLoading(true);
  try {
    await load();
  } catch (error) {
    void ErrorReportingService.captureException(error, { applicationId });
    if (isNewest()) solutionStore.setHasFailedToLoad(true);
  } finally {
    if (isNewest()) solutionStore.setIsLoading(false);
  }
}
