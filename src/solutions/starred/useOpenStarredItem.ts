import { unlessDeleted } from '@/api/api';
import { SolutionService } from '@/api/SolutionService';
import { getApplication } from '@/live/loadApplication';
import { navigate } from '@/navigation/navigationRef';
import { SolutionScreens } from '@/navigation/routes';
import { tellDeleted } from '@/stores/noticeDeleted';
import { useStores } from '@/stores/useStores';
import { withBusy } from '@/stores/withBusy';
import type { StarredItemModel } from '@/ui/favorites/starredItems';
import { openRecordForm } from '@/ui/navigation/openRecordForm';

export function useOpenStarredItem() {
  const { localStorageStore, solutionListStore } = useStores();

  const openStarredRecord = async ({ id, application: applicationId }: StarredItemModel) => {
    const record = solutionListStore.favoriteRecords.find((entry) => entry.id === id);
    const ownApplicationId = record?.application_id ?? applicationId ?? '';
    // A record can be opened and saved only with its own application.
    const application = await getApplication(ownApplicationId);
    const solution = solutionListStore.solutionsById.get(application.solution);
    if (!solution) return;
    // The form loads the missing data.
    openRecordForm(record ?? { id }, application, solution);
  };

  return async (item: StarredItemModel) => {
    const { id, solution, application } = item;
    if (item.isRecord) {
      await withBusy(() => openStarredRecord(item), { recordId: id });
      return;
    }
    if (!item.isReport) {
      navigate(SolutionScreens.solutionView, { mainSolutionId: solution.id });
      return;
    }
    // Otherwise another view would open without a word.
    const isThere = await withBusy(async () => {
      const reports = application
        ? await unlessDeleted((option) => SolutionService.getReportsByApplication(application, option))
        : undefined;
      return !application || (reports?.some((report) => report.id === id) ?? false);
    });
    if (!isThere) {
      if (isThere === false) tellDeleted(item.label);
      return;
    }
    // The solution opens with its last used application: make it the report's, or the report is not found.
    if (application)
      await localStorageStore.setHistoryData(solution.id, application, id).catch(() => undefined);
    navigate(SolutionScreens.solutionView, { routeID: id, mainSolutionId: solution.id, appId: application });
  };
}
