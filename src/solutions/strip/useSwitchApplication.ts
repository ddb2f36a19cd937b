import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { SOLUTION_SCREEN, startLoad } from '@/report-engine/newestLoad';
import { useApplications } from '@/report-engine/useApplications';
import { useStores } from '@/stores/useStores';

/** Switches to another application of the solution, with a loading indicator. */
export function useSwitchApplication() {
  const { solutionStore } = useStores();
  const { changeCurrentApplication } = useApplications();
  return async (applicationId: string) => {
    const isNewest = startLoad(SOLUTION_SCREEN);
    solutionStore.setIsLoading(true);
    try {
      await changeCurrentApplication(applicationId);
    } catch (error) {
      void ErrorReportingService.captureException(error, { applicationId });
      if (isNewest()) solutionStore.setHasFailedToLoad(true);
    } finally {
      if (isNewest()) solutionStore.setIsLoading(false);
    }
  };
}
