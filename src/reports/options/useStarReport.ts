import { FavoriteService } from '@/api/FavoriteService';
import { StarredModel } from '@/model/solutions/StarredModel';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { useFavorite } from '@/ui/favorites/useFavorite';

/** The star of the current report. */
export function useStarReport() {
  const { reportListStore, solutionListStore } = useStores();
  const { addOrRemoveFavorite, removeFavoriteFromStore } = useFavorite();
  const { currentReport } = useCurrentSolution();
  const { id, label, solution, application, view_mode: mode } = currentReport;
  const { favorites = [] } = solutionListStore.favoritesReportResponse;
  const isStarred = favorites.some((favorite) => favorite.object_id === id);

  const toggleStar = () => {
    const { add, remove } = FavoriteService.Action;
    // The client has already shown an alert for the failed request; the star keeps its new state.
    const ignore = () => undefined;
    if (isStarred) {
      addOrRemoveFavorite(id, StarredModel.report, remove).catch(ignore);
      removeFavoriteFromStore(id);
      return;
    }
    const lastOrder = reportListStore.favoriteReportsTree[0]?.reports.at(-1)?.order;
    const order = lastOrder === undefined ? 0 : lastOrder + 1;
    addOrRemoveFavorite(id, StarredModel.report, add, order).catch(ignore);
    const { favoritesReportResponse: group, favoritesSolutionResponse: groups } = solutionListStore;
    // Before the first report is starred, the platform sends no group for reports.
    if (!groups.includes(group))
      solutionListStore.setFavoritesResponse([...groups, { ...group, favorites: [] }]);
    solutionListStore.addOrRemoveFavoriteFromSolutionResponse(
      { object_id: id, pinned_on: null, order },
      StarredModel.report,
      true,
    );
    solutionListStore.addEntity({ id, solution, label, mode, application });
  };
  return { isStarred, toggleStar };
}
