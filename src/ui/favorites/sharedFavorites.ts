/*
 * Describes the favourites of one type to `changeStored`: how to read them from the server, how to
 * save a change, and how to get and set the copy in the store. Callers supply only the write.
 */
import { FavoriteService } from '@/api/FavoriteService';
import type { FavoriteModel, FavoritesResponseModel } from '@/model/solutions/FavoriteModel';
import type { StarredModel } from '@/model/solutions/StarredModel';
import type { SharedThing } from '@/stores/changeStored';
import { getStores } from '@/stores/getStores';

/** The member's favourites of one type, which the member's devices share. */
export function sharedFavorites(
  model: StarredModel,
  write: () => Promise<unknown>,
): SharedThing<FavoriteModel[]> {
  const { solutionListStore } = getStores();
  // A type without a group, or a group without a list, counts as an empty list.
  const find = (groups: FavoritesResponseModel[]) =>
    groups.find((group) => group.model === model)?.favorites ?? [];
  return {
    key: `favorites ${model}`,
    name: '',
    pushedAs: 'favorites',
    read: async () => find(await FavoriteService.get()),
    write,
    getHeld: () => find(solutionListStore.favoritesSolutionResponse),
    setHeld(changed) {
      const groups = solutionListStore.favoritesSolutionResponse;
      // The platform need not send a group without favourites.
      if (!groups.some((group) => group.model === model)) {
        // The model serves as the id of the added group. It goes in before the update below, which
        // names its group by model only.
        solutionListStore.setFavoritesResponse([...groups, { id: model, model }]);
      }
      solutionListStore.updateFavoritesSolutionsResponse(changed, model);
    },
  };
}
