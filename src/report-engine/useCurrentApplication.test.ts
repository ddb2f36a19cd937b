import { AxiosError, type AxiosResponse } from 'axios';
import { afterEach, expect, test, vi } from 'vitest';
import { ApplicationService } from '@/api/ApplicationService';
import { SolutionTemplateService } from '@/api/SolutionTemplateService';
import { defaultApplication } from '@/model/solutions/ApplicationModel';
import { stores } from '@/stores/stores';
import { getInitApp } from './useCurrentApplication';

const application = (id: string) => ({ ...defaultApplication, id, solution: 's' });
const failure = (status: number) =>
  new AxiosError('expected', '', undefined, undefined, { status } as AxiosResponse);

afterEach(() => vi.restoreAllMocks());

test.each([
  { lastUsed: 'last', given: 'given', hasRecord: false, opened: 'last' },
  { lastUsed: 'last', given: 'given', hasRecord: true, opened: 'given' }, // the table of the linked record
  { lastUsed: '', given: 'given', hasRecord: false, opened: 'given' },
  { lastUsed: '', given: undefined, hasRecord: false, opened: 'first' },
  { lastUsed: 'deleted', given: 'given', hasRecord: false, opened: 'first' },
])('a solution whose table "$lastUsed" was open last opens with $opened', async (row) => {
  vi.spyOn(SolutionTemplateService, 'getFirstApp').mockResolvedValue(application('first'));
  vi.spyOn(ApplicationService, 'getApplicationById').mockImplementation(async (id) => {
    if (id === 'deleted') throw failure(404);
    return application(id);
  });
  await stores.localStorageStore.setHistoryData('s', row.lastUsed);
  const { id } = await getInitApp('s', row.given, row.hasRecord);
  expect(id).toBe(row.opened);
});

test('a table that fails to load is not taken for a deleted one', async () => {
  vi.spyOn(ApplicationService, 'getApplicationById').mockRejectedValue(failure(500));
  await stores.localStorageStore.setHistoryData('s', 'last');
  await expect(getInitApp('s', undefined, false)).rejects.toThrow('expected');
  expect(stores.localStorageStore.localSolutionStorage.s?.applicationId).toBe('last');
});
