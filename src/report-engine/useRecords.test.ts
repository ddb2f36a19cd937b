/*
 * Checks that overlapping loads and pushed changes leave the right records in the store. `setUp`
 * holds each request open until the test answers it by report id, so a test decides in which order
 * the responses arrive.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { type RecordsForReport, RecordService } from '@/api/RecordService';
import { addHandlers } from '@/live/addHandlers';
import { wsMessageHandler } from '@/live/wsMessageHandler';
import type { RecordModel } from '@/model/records/RecordModel';
import { defaultApplication } from '@/model/solutions/ApplicationModel';
import { stores } from '@/stores/stores';
import { runHook } from '@/stores/testing/runHook';
import { loadRecords, useRecords } from './useRecords';

addHandlers();

afterEach(() => vi.restoreAllMocks());

function setUp(mode: 'screen' | 'module') {
  const { setApplicationDataInit: load } = runHook(useRecords, { context: { mode } });
  // The tests share one store, so the records of an earlier test must go first.
  stores.solutionRecordsStore.resetRecords();

  const answers = new Map<string, (answer: RecordsForReport) => void>();
  vi.spyOn(RecordService, 'fetchAvailableFieldLimits').mockResolvedValue({} as never);
  // A second request for the same report replaces the resolver of the first, which the addition
  // further down uses.
  vi.spyOn(RecordService, 'fetchRecordsForReport').mockImplementation(
    ({ reportId }) => new Promise((resolve) => answers.set(reportId, resolve)),
  );
  // The report's request must have been sent by now: without a resolver, this throws.
  const answer = (reportId: string, ...ids: string[]) => {
    const records: RecordModel[] = ids.map((id) => ({ id, application_id: 'app' }));
    answers.get(reportId)!({ records, related_records: [] });
  };
  return { load, answer };
}

const heldIds = () => stores.solutionRecordsStore.getRecords('app').map(({ id }) => id);

test('on the solution screen, a late response for the previous report is ignored', async () => {
  const { load, answer } = setUp('screen');
  const loads = [load('app', 'first'), load('app', 'second')];
  answer('second', 'a', 'b');
  await loads[1];
  answer('first', 'c');
  await Promise.all(loads);
  expect(heldIds()).toEqual(['a', 'b']);
});

test('the widgets of a dashboard share the records of their application', async () => {
  const { load, answer } = setUp('module');
  const loads = [load('app', 'first'), load('app', 'second')];
  answer('second', 'a', 'b');
  answer('first', 'b', 'c');
  await Promise.all(loads);
  expect(heldIds()).toEqual(['a', 'b', 'c']);
  const getShown = () =>
    stores.solutionRecordsStore.availableRecordsForReport('app', 'first').map(({ id }) => id);
  // Both responses held `b`, which the application keeps once, while the report shows just the
  // records of its own response.
  expect(getShown()).toEqual(['b', 'c']);

  // An addition joins `a` to the report's `b` and `c` instead of replacing them. It is answered
  // without waiting, so `loadRecords` has to send its request before it first awaits.
  const addition = loadRecords('app', 'first', true, { isAddition: true });
  answer('first', 'a');
  await addition;
  expect(getShown()).toEqual(['a', 'b', 'c']);
});

test('changes that are pushed while the records load win over the older response', async () => {
  const { load, answer } = setUp('screen');
  stores.applicationListStore.upsertApplication({ ...defaultApplication, id: 'app' });
  const push = (action: string, data: object) => {
    const payload = { action, action_data: { type: 'record', ...data } };
    wsMessageHandler.onMessage({ data: JSON.stringify({ stream: 'entity-updates', payload }) });
  };
  const loading = load('app', 'first');
  push('entity_changed', { update: { id: 'a', application_id: 'app', title: 'new' } });
  push('lost_access', { args: { id: 'b', application_id: 'app' } });
  push('entity_created', { entity: { id: 'd', application_id: 'app' } });
  answer('first', 'a', 'b', 'c');
  await loading;
  // The response still lists `b` and lacks `d`: the loss of access and the creation, both pushed
  // meanwhile, have to outlast it. `c` comes from the response alone.
  expect(heldIds()).toEqual(['a', 'c', 'd']);
  expect(stores.solutionRecordsStore.getRecord('app', 'a')?.title).toBe('new');
});
