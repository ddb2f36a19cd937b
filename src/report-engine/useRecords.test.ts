import { afterEach, expect, test, vi } from 'vitest';
import { type RecordsForReport, RecordService } from '@/api/RecordService';
import type { RecordModel } from '@/model/records/RecordModel';
import { stores } from '@/stores/stores';
import { runHook } from '@/stores/testing/runHook';
import { useRecords } from './useRecords';

afterEach(() => vi.restoreAllMocks());

function setUp(mode: 'screen' | 'module') {
  const { setApplicationDataInit: load } = runHook(useRecords, { context: { mode } });
  stores.solutionRecordsStore.resetRecords();

  const answers = new Map<string, (answer: RecordsForReport) => void>();
  vi.spyOn(RecordService, 'fetchAvailableFieldLimits').mockResolvedValue({} as never);
  vi.spyOn(RecordService, 'fetchRecordsForReport').mockImplementation(
    ({ reportId }) => new Promise((resolve) => answers.set(reportId, resolve)),
  );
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
  const shown = stores.solutionRecordsStore.availableRecordsForReport('app', 'first');
  expect(shown.map(({ id }) => id)).toEqual(['b', 'c']);
});
