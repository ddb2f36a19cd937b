import { FavoriteService } from '@/api/FavoriteService';
import { StarredModel } from '@/model/solutions/StarredModel';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { addOrRemoveFavorite } from '@/ui/favorites/addOrRemoveFavorite';

/** The star of the current report. */
export function useStarReport() {
  const { reportListStore, solutionListStore } = useStores();
  const { currentReport } = useCurrentSolution();
  const { id, label, solution, application, view_mode: mode } = currentReport;
  const { favorites = [] } = solutionListStore.favoritesReportResponse;
  const isStarred = favorites.some((favorite) => favorite.object_id === id);

  const toggleStar = () => {
    const { add, remove } = FavoriteService.Action;
    // The client has already shown an alert for the failed request.
    const ignore = () => undefined;
    if (isStarred) {
      addOrRemoveFavorite(id, StarredModel.report, remove).catch(ignore);
      return;
    }
    const lastOrder = reportListStore.favoriteReportsTree[0]?.reports.at(-1)?.order;
    const order = lastOrder === undefined ? 0 : lastOrder + 1;
    const list = () => solutionListStore.addEntity({ id, solution, label, mode, application });
    list();
    // Again: the starred items may have been loaded before the star was saved.
    addOrRemoveFavorite(id, StarredModel.report, add, order).then(list).catch(ignore);
  };
  return { isStarred, toggleStar };
}
