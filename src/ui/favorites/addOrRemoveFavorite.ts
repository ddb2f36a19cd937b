import { type FavoriteAction, FavoriteService } from '@/api/FavoriteService';
import type { FavoriteModel } from '@/model/solutions/FavoriteModel';
import type { StarredModel } from '@/model/solutions/StarredModel';
import { changeStored } from '@/stores/changeStored';
import { sharedFavorites } from './sharedFavorites';

/** Stars or unstars an item. The star changes at once; it is taken back, and this rejects, when that cannot be saved. */
export async function addOrRemoveFavorite(
  id: string,
  model: StarredModel,
  action: FavoriteAction,
  order?: number,
): Promise<void> {
  const send = () => FavoriteService.addOrRemoveFavorite({ model, object_id: id, order }, action);
  const change = (starred: FavoriteModel[]) => {
    const others = starred.filter(({ object_id }) => object_id !== id);
    if (action === FavoriteService.Action.remove) return others;
    return others.length < starred.length ? starred : [...others, { object_id: id, pinned_on: null, order }];
  };
  await changeStored(sharedFavorites(model, send), change, { isShownAtOnce: true });
}
