import { expect, test, vi } from 'vitest';
import { FolderService } from '@/api/FolderService';
import { stores } from '@/stores/stores';
import { initFolders, loadFolders } from './initFolders';

test('private and favourite views have their folders again once a failed request has been repeated', async () => {
  stores.memberStore.setCurrentMemberId('m1');
  const fetchFolders = vi.spyOn(FolderService, 'fetchFolders').mockRejectedValueOnce(new Error('Offline'));
  const place = { solutionId: 's1', applicationId: 'a1' };
  await initFolders(place);
  fetchFolders.mockResolvedValue([]);
  await loadFolders(place);
  const { favoriteReportsTree, privateReportsTree } = stores.reportListStore;
  expect([...privateReportsTree, ...favoriteReportsTree]).toMatchObject([
    { type: 'private', application: 'a1', owner: 'm1' },
    { type: 'favorite', application: 'a1', owner: 'm1' },
  ]);
});
