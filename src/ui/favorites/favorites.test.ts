/*
 * Plays a server that answers slowly and checks that overlapping changes to the favourites neither
 * undo each other nor flicker back. The fake server keeps its own list in `stored`, apart from the
 * list in the store that the screen would show. Each mock changes or reads that list, so a reload
 * in between returns what has been saved so far.
 */
import { expect, test, vi } from 'vitest';
import { FavoriteService } from '@/api/FavoriteService';
import type { FavoriteModel } from '@/model/solutions/FavoriteModel';
import { StarredModel } from '@/model/solutions/StarredModel';
import { stores } from '@/stores/stores';
import { delay } from '@/utils/delay';
import { addOrRemoveFavorite } from './addOrRemoveFavorite';
import { togglePin } from './togglePin';

const model = StarredModel.report;

test('two pins and a removed star, pressed before the first answer, all show at once and stay', async () => {
  const { solutionListStore } = stores;
  let stored: FavoriteModel[] = ['a', 'b', 'c'].map((id) => ({ object_id: id, pinned_on: null }));
  // A function, because `stored` is replaced on each change and the answer must hold its latest
  // value.
  const getGroups = () => [{ id: '1', model, favorites: stored }];
  solutionListStore.setFavoritesResponse(getGroups());
  const getShown = () =>
    solutionListStore.favoritesSolutionResponse[0]?.favorites?.map(
      ({ object_id, pinned_on }) => `${object_id}${pinned_on ? ' pinned' : ''}`,
    );
  vi.spyOn(FavoriteService, 'get').mockImplementation(async () => getGroups() as never);
  // The first pin waits 20 ms and the second 10, so if both were sent together, the later one
  // would be answered first.
  let time = 30;
  vi.spyOn(FavoriteService, 'pin').mockImplementation(async ({ id }) => {
    // The first answer takes longest.
    await delay((time -= 10));
    stored = stored.map((item) => (item.object_id === id ? { ...item, pinned_on: '2030-01-01' } : item));
    return getGroups()[0] as never;
  });
  vi.spyOn(FavoriteService, 'addOrRemoveFavorite').mockImplementation(async ({ object_id }) => {
    stored = stored.filter((item) => item.object_id !== object_id);
  });

  const saved = Promise.all([
    togglePin({ id: 'a', model, isPinned: false }),
    addOrRemoveFavorite('c', model, FavoriteService.Action.remove),
    togglePin({ id: 'b', model, isPinned: false }),
  ]);
  // Nothing has been awaited yet, so these are the changes shown ahead of the server's answers.
  expect(getShown()).toEqual(['a pinned', 'b pinned']);
  await saved;
  expect(getShown()).toEqual(['a pinned', 'b pinned']);
  expect(stored).toHaveLength(2);
});
