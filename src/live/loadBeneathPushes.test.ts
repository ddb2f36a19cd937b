import { expect, test } from 'vitest';
import { StarredModel } from '@/model/solutions/StarredModel';
import { changeStored } from '@/stores/changeStored';
import { getStores } from '@/stores/getStores';
import '@/stores/stores';
import { startLiveUpdates } from './startLiveUpdates';
import { wsMessageHandler } from './wsMessageHandler';

const entry = (object_id: string) => ({ object_id, pinned_on: null, order: 0 });

test('what a colleague adds while a change is being saved stays on the screen', async () => {
  const { solutionListStore } = getStores();
  const model = StarredModel.solution;
  solutionListStore.setFavoritesResponse([{ id: model, model, favorites: [entry('old')] }]);
  startLiveUpdates({ storeFiltersSnapshot() {}, async runRequestRecordsForReportSwitch() {} });
  const getHeld = () => solutionListStore.favoritesSolutionResponse[0]?.favorites ?? [];

  await changeStored(
    {
      key: 'favorites',
      name: '',
      pushedAs: 'favorites',
      read: async () => [entry('old')],
      async write() {
        const favorites = [entry('old'), entry('mine'), entry('hers')];
        const action_data = { type: 'favorites', update: { model, favorites } };
        const message = { stream: 'entity-updates', payload: { action: 'entity_changed', action_data } };
        wsMessageHandler.onMessage({ data: JSON.stringify(message) });
      },
      getHeld,
      setHeld: (favorites) => solutionListStore.updateFavoritesSolutionsResponse(favorites, model),
    },
    (starred) =>
      starred.some(({ object_id }) => object_id === 'mine') ? starred : [...starred, entry('mine')],
    { isShownAtOnce: true },
  );
  expect(getHeld().map(({ object_id }) => object_id)).toEqual(['old', 'mine', 'hers']);
});
