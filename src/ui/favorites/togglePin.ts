import { FavoriteService } from '@/api/FavoriteService';
import { changeStored } from '@/stores/changeStored';
import { sharedFavorites } from './sharedFavorites';
import type { StarredItemModel } from './starredItems';

/** Pins a starred item, or unpins it. That shows at once; it is taken back, and this rejects, when it cannot be saved. */
export async function togglePin(item: Pick<StarredItemModel, 'id' | 'model' | 'isPinned'>): Promise<void> {
  const { id, model, isPinned } = item;
  const pinned_on = isPinned ? null : new Date().toISOString();
  await changeStored(
    sharedFavorites(model, () => FavoriteService.pin(item)),
    (starred) =>
      starred.map((favorite) =>
        favorite.object_id === id && Boolean(favorite.pinned_on) === isPinned
          ? { ...favorite, pinned_on }
          : favorite,
      ),
    { isShownAtOnce: true },
  );
}
