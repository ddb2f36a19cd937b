import { unlessDeleted } from '@/api/api';
import { SolutionService } from '@/api/SolutionService';
import { navigate } from '@/navigation/navigationRef';
import { SolutionScreens } from '@/navigation/routes';
import { watchScreen } from '@/navigation/watchScreen';
import { tellDeleted } from '@/stores/noticeDeleted';
import { useStores } from '@/stores/useStores';
import { withBusy } from '@/stores/withBusy';
import type { StarredItemModel } from '@/ui/favorites/starredItems';
import { openRecordOf } from '@/ui/navigation/openRecordOf';

export function useOpenStarredItem() {
  const { localStorageStore, solutionListStore } = useStores();

  return async (item: StarredItemModel) => {
    const { id, solution, application } = item;
    if (item.isRecord) {
      const record = solutionListStore.favoriteRecords.find((entry) => entry.id === id);
      // A record can be opened and saved only with its own application.
      const ownApplicationId = record?.application_id ?? application ?? '';
      await openRecordOf(ownApplicationId, record ?? { id, title: item.label });
      return;
    }
    if (!item.isReport) {
      navigate(SolutionScreens.solutionView, { mainSolutionId: solution.id });
      return;
    }
    const isStillHere = watchScreen();
    // Otherwise another view would open without a word.
    const isThere = await withBusy(async () => {
      if (!application) return true;
      const reports = await unlessDeleted((option) =>
        SolutionService.getReportsByApplication(application, option),
      );
      return reports?.some((report) => report.id === id) ?? false;
    });
    if (!isStillHere()) return;
    if (isThere === false) tellDeleted(item.label);
    // Undefined after an error.
    if (!isThere) return;
    // The solution opens with its last used application: make it the report's, or the report is not found.
    if (application)
      await localStorageStore.setHistoryData(solution.id, application, id).catch(() => undefined);
    navigate(SolutionScreens.solutionView, { routeID: id, mainSolutionId: solution.id, appId: application });
  };
}
