import type { AlertOption } from '@/api/api';
import { FavoriteService } from '@/api/FavoriteService';
import { getStores } from '@/stores/getStores';
import { loadBeneathPushes } from './loadBeneathPushes';
import { WebsocketType } from './WebSocketMessage';

/** Loads the ids of what the member has starred. */
export async function loadFavorites(alerts?: AlertOption): Promise<void> {
  const load = () => FavoriteService.get(alerts);
  await loadBeneathPushes(
    [WebsocketType.favorites],
    load,
    getStores().solutionListStore.setFavoritesResponse,
  );
}
