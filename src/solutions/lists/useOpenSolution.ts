import { SolutionService } from '@/api/SolutionService';
import { navigate } from '@/navigation/navigationRef';
import { SolutionScreens } from '@/navigation/routes';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { useStores } from '@/stores/useStores';
import type { HomeParams } from '../solutionRoutes';
import { RecentlyAccessedObjectType } from './RecentlyAccessedObjectType';

/** Opens a solution where the member left it, or at the target of the deep link if that belongs to it. */
export function useOpenSolution(link: HomeParams = {}) {
  const {
    findRecordStore,
    highlightedFieldsStore,
    localStorageStore,
    solutionListStore,
    solutionTemplateStore,
  } = useStores();

  return (solutionId: string) => {
    const target = link.solutionId === solutionId ? link : undefined;

    findRecordStore.resetFindQuery();
    findRecordStore.clearIsFindOpened();
    highlightedFieldsStore.reset();
    localStorageStore.setSolution(solutionId).catch(report);

    // Without `appId`, the screen opens the table that was used last. As a parameter, that table would open even if it has been
    // moved to another solution.
    navigate(SolutionScreens.solutionView, {
      appId: target?.appId,
      reportId: target?.reportId,
      reportView: target?.reportView,
      recordId: target?.recordId,
      commentId: target?.commentId,
      mainSolutionId: solutionId,
    });

    if (solutionTemplateStore.solutionTemplateId) return;
    solutionListStore.updateSolutionPartially(solutionId, { last_access: new Date().toISOString() });
    SolutionService.markAsViewed({
      object_id: solutionId,
      object_type: RecentlyAccessedObjectType.Solution,
      solution_id: solutionId,
    }).catch(report);

    function report(error: unknown) {
      void ErrorReportingService.captureException(error, { solutionId });
    }
  };
}
