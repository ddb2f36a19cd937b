import { FavoriteService } from '@/api/FavoriteService';
import { StarredModel } from '@/model/solutions/StarredModel';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { useStores } from '@/stores/useStores';

/** The star of the record whose form is open. */
export function useFavoriteRecord() {
  const { solutionListStore } = useStores();
  const { currentRecord, currentSolution } = useRecordModalData();
  const recordId = currentRecord?.id;
  const starredRecords = solutionListStore.favoritesSolutionResponse.find(
    (group) => group.model === StarredModel.record,
  )?.favorites;
  const isRecordFavorite =
    Boolean(recordId) && Boolean(starredRecords?.some((favorite) => favorite.object_id === recordId));

  return {
    isRecordFavorite,

    /** The store, and with it the star, changes when the platform's push message arrives. */
    async addOrRemoveRecordFavorite() {
      if (!recordId) return;
      const { add, remove } = FavoriteService.Action;
      const change = { model: StarredModel.record, object_id: recordId };
      await FavoriteService.addOrRemoveFavorite(change, isRecordFavorite ? remove : add);
      if (isRecordFavorite) {
        solutionListStore.removeEntity(recordId);
        return;
      }
      solutionListStore.addEntity({
        id: recordId,
        solution: currentSolution.id,
        label: String(currentRecord?.title ?? ''),
        application: currentRecord?.application_id,
      });
    },
  };
}
