import { FavoriteService, type FavoriteAction } from '@/api/FavoriteService';
import type { FavoritesResponseModel } from '@/model/solutions/FavoriteModel';
import { StarredModel } from '@/model/solutions/StarredModel';
import { useStores } from '@/stores/useStores';
import { useTheme } from '../theme/useTheme';
import { getStarredItems } from './starredItems';

/** The member's favorites, and how to change them. */
export function useFavorite() {
  const { solutionListStore } = useStores();
  const { colors } = useTheme().currentTheme;
  const getFavorites = getStarredItems(solutionListStore, colors.texts.darkBlue);

  return {
    getFavorites,

    /** Only sends the request: the caller updates the store, before or after. */
    addOrRemoveFavorite(id: string, model: StarredModel, action: FavoriteAction, order?: number) {
      return FavoriteService.addOrRemoveFavorite({ model, object_id: id, order }, action);
    },

    removeFavoriteFromStore(id: string) {
      const model = getFavorites.find((item) => item.id === id)?.model;
      if (model === StarredModel.solution) {
        const favorites = solutionListStore.favoritesSolutionResponse
          .filter((group) => group.model === StarredModel.solution)
          .flatMap((group) => group.favorites ?? [])
          .filter((favorite) => favorite.object_id !== id);
        solutionListStore.updateFavoritesSolutionsResponse(favorites, StarredModel.solution);
        return;
      }
      if (model) solutionListStore.updateFavoritesResponseById(id, model, false);
      solutionListStore.removeEntity(id);
      if (model === StarredModel.record) solutionListStore.removeFavoriteRecordById(id);
    },

    /** Stores the response to a pin or unpin request. */
    pin({ favorites = [], model }: FavoritesResponseModel) {
      solutionListStore.updateFavoritesSolutionsResponse(favorites, model);
    },
  };
}
