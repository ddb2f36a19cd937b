import { favoriteItemValidations } from '@/api/FavoriteService';
import type { FavoriteModel } from '@/model/solutions/FavoriteModel';
import type { StarredModel } from '@/model/solutions/StarredModel';
import { getStores } from '@/stores/getStores';
import { isArray } from '@/utils/lists';
import { getActionData, Stream, WebsocketAction, WebsocketType } from '../WebSocketMessage';
import type { HandlerEntry } from '../wsMessageHandler';

export const favoritesHandler: HandlerEntry[] = [
  [
    (message) => {
      const { update } = getActionData<{ update: { favorites: FavoriteModel[]; model: StarredModel } }>(
        message,
      );
      if (!isArray(update?.favorites)) return;
      const favorites = favoriteItemValidations.modelArray(update.favorites).right;
      getStores().solutionListStore.updateFavoritesSolutionsResponse(favorites, update.model);
    },
    Stream.entityUpdates,
    WebsocketAction.entityChanged,
    WebsocketType.favorites,
  ],
];
