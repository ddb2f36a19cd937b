import { expect, test, vi } from 'vitest';
import { FavoriteService } from '@/api/FavoriteService';
import { defaultReport } from '@/model/reports/ReportModel';
import { defaultSolution } from '@/model/solutions/SolutionModel';
import { StarredModel } from '@/model/solutions/StarredModel';
import { stores } from '@/stores/stores';
import { runHook } from '@/stores/testing/runHook';
import { getStarredItems } from '@/ui/favorites/starredItems';
import { useStarReport } from './useStarReport';

test('a view is among the starred items at once, and is not starred again if another device has done it', async () => {
  const { reportStore, solutionListStore } = stores;
  solutionListStore.setSolutions([{ ...defaultSolution, id: 's' }]);
  reportStore.setCurrentReport({ ...defaultReport, id: 'r', solution: 's', label: 'Board' });
  const stored = [{ object_id: 'r', pinned_on: null }];
  vi.spyOn(FavoriteService, 'get').mockResolvedValue([
    { id: '1', model: StarredModel.report, favorites: stored },
  ]);
  const send = vi.spyOn(FavoriteService, 'addOrRemoveFavorite').mockResolvedValue(undefined as never);
  const getLabels = () => getStarredItems(solutionListStore, '').map(({ label }) => label);
  runHook(useStarReport, { context: { reportId: 'r' } }).toggleStar();
  expect(getLabels()).toEqual(['Board']);
  await new Promise((resolve) => setTimeout(resolve, 10));
  expect(getLabels()).toEqual(['Board']);
  expect(send).not.toHaveBeenCalled();
});
