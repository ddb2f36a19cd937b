import type { FavoritesResponseModel } from '@/model/solutions/FavoriteModel';
import { useStores } from '@/stores/useStores';
import { useTheme } from '../theme/useTheme';
import { getStarredItems } from './starredItems';

/** The member's favorites. `addOrRemoveFavorite` changes them. */
export function useFavorite() {
  const { solutionListStore } = useStores();
  const { colors } = useTheme().currentTheme;
  const getFavorites = getStarredItems(solutionListStore, colors.texts.darkBlue);

  return {
    getFavorites,

    /** Stores the response to a pin or unpin request. */
    pin({ favorites = [], model }: FavoritesResponseModel) {
      solutionListStore.updateFavoritesSolutionsResponse(favorites, model);
    },
  };
}
