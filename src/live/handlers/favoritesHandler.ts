import * as v from 'valibot';
import { favoriteItemValidations } from '@/api/FavoriteService';
import { StarredModel } from '@/model/solutions/StarredModel';
import { getStores } from '@/stores/getStores';
import { readActionData, Stream, WebsocketAction, WebsocketType } from '../WebSocketMessage';
import type { HandlerEntry } from '../wsMessageHandler';

const Changes = v.object({
  update: v.object({ model: v.enum(StarredModel), favorites: v.array(v.unknown()) }),
});

export const favoritesHandler: HandlerEntry[] = [
  [
    (message) => {
      const { update } = readActionData(Changes, message) ?? {};
      if (!update) return;
      const favorites = favoriteItemValidations.modelArray(update.favorites).right;
      getStores().solutionListStore.updateFavoritesSolutionsResponse(favorites, update.model);
    },
    Stream.entityUpdates,
    WebsocketAction.entityChanged,
    WebsocketType.favorites,
  ],
];
