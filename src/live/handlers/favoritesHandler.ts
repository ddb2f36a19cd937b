import type { FavoriteModel } from '@/model/solutions/FavoriteModel';
import type { StarredModel } from '@/model/solutions/StarredModel';
import { getStores } from '@/stores/getStores';
import { getActionData, Stream, WebsocketAction, WebsocketType } from '../WebSocketMessage';
import type { HandlerEntry } from '../wsMessageHandler';

export const favoritesHandler: HandlerEntry[] = [
  [
    (message) => {
      const { update } = getActionData<{ update: { favorites: FavoriteModel[]; model: StarredModel } }>(
        message,
      );
      if (!update?.favorites) return;
      getStores().solutionListStore.updateFavoritesSolutionsResponse(update.favorites, update.model);
    },
    Stream.entityUpdates,
    WebsocketAction.entityChanged,
    WebsocketType.favorites,
  ],
];
