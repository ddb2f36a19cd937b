import { type FavoriteAction, FavoriteService } from '@/api/FavoriteService';
import type { FavoriteModel, FavoritesResponseModel } from '@/model/solutions/FavoriteModel';
import type { StarredModel } from '@/model/solutions/StarredModel';
import { changeStored } from '@/stores/changeStored';
import { getStores } from '@/stores/getStores';

/** Stars or unstars an item. The star changes at once; it is taken back, and this rejects, when that cannot be saved. */
export async function addOrRemoveFavorite(
  id: string,
  model: StarredModel,
  action: FavoriteAction,
  order?: number,
): Promise<void> {
  const { solutionListStore } = getStores();
  const find = (groups: FavoritesResponseModel[]) =>
    groups.find((group) => group.model === model)?.favorites ?? [];
  const favorites = {
    key: `favorites ${model}`,
    name: '',
    pushedAs: 'favorites' as const,
    read: async () => find(await FavoriteService.get()),
    write: () => FavoriteService.addOrRemoveFavorite({ model, object_id: id, order }, action),
    getHeld: () => find(solutionListStore.favoritesSolutionResponse),
    setHeld(changed: FavoriteModel[]) {
      const groups = solutionListStore.favoritesSolutionResponse;
      // The platform need not send a group without favourites.
      if (!groups.some((group) => group.model === model)) {
        solutionListStore.setFavoritesResponse([...groups, { id: model, model }]);
      }
      solutionListStore.updateFavoritesSolutionsResponse(changed, model);
    },
  };
  const change = (starred: FavoriteModel[]) => {
    const others = starred.filter(({ object_id }) => object_id !== id);
    if (action === FavoriteService.Action.remove) return others;
    return others.length < starred.length ? starred : [...others, { object_id: id, pinned_on: null, order }];
  };
  await changeStored(favorites, change, { isShownAtOnce: true });
}
