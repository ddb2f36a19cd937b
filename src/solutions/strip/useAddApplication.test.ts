/*
 * Checks that a new application stays in the store, marked as failed to load, when the request for
 * its reports is rejected after the application itself was added.
 */
import { AxiosError } from 'axios';
import { expect, test, vi } from 'vitest';
import { ApplicationService } from '@/api/ApplicationService';
import { SolutionService } from '@/api/SolutionService';
import { defaultApplication } from '@/model/solutions/ApplicationModel';
import { stores } from '@/stores/stores';
import { runHook } from '@/stores/testing/runHook';
import { useAddApplication } from './useAddApplication';

test('a new application whose view does not load can be opened again', async () => {
  const application = { ...defaultApplication, id: 'new', solution: 's1' };
  vi.spyOn(ApplicationService, 'addApplication').mockResolvedValue(application);
  vi.spyOn(SolutionService, 'getReportsByApplication').mockRejectedValue(new AxiosError('Network Error'));
  // The hook rethrows the load error internally, so this await also requires that the error does
  // not reach the caller.
  await runHook(useAddApplication, { context: { solutionId: 's1' } }).onCreateApplication();
  expect(stores.applicationListStore.applications.has('new')).toBe(true);
  expect(stores.solutionStore.hasFailedToLoad).toBe(true);
});
