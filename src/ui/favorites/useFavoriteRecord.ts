/*
 * Derives from the store's favorites whether the current record is starred, and returns that state
 * with an action that flips it. The action sends the request first and then mirrors the outcome in
 * the store, by removing the entity or adding one built from the record and its solution.
 */
import { FavoriteService } from '@/api/FavoriteService';
import { StarredModel } from '@/model/solutions/StarredModel';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { useStores } from '@/stores/useStores';
import { addOrRemoveFavorite } from './addOrRemoveFavorite';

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

    async addOrRemoveRecordFavorite() {
      if (!recordId) return;
      const { add, remove } = FavoriteService.Action;
      // If this rejects, neither store call below runs.
      await addOrRemoveFavorite(recordId, StarredModel.record, isRecordFavorite ? remove : add);
      // `isRecordFavorite` was captured at render, so here it still tells what was true before the
      // request.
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
