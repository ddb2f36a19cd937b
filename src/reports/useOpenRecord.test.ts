import { expect, test, vi } from 'vitest';
import { defaultApplication } from '@/model/solutions/ApplicationModel';
import { stores } from '@/stores/stores';
import { runHook } from '@/stores/testing/runHook';
import { openRecordForm } from '@/ui/navigation/openRecordForm';
import { useOpenRecord } from './useOpenRecord';

vi.mock('@/ui/navigation/openRecordForm');

test('a record in a group, which shows only the value of that group, opens with all of its values', () => {
  const record = { id: 'a', application_id: 'app', tags: ['red', 'blue'] };
  stores.applicationListStore.upsertApplication({ ...defaultApplication, id: 'app' });
  stores.solutionRecordsStore.setRecords('app', [record]);
  const open = runHook(useOpenRecord, { context: { applicationId: 'app' } });
  open?.({ ...record, tags: ['red'] });
  expect(vi.mocked(openRecordForm).mock.calls[0]?.[0]).toEqual(record);
});

test.each([
  { display_options: { allow_open_record: true }, canOpen: true },
  { display_options: { allow_open_record: false }, canOpen: false },
  { canOpen: false },
])('in a widget with $display_options records open: $canOpen', ({ canOpen, ...widgetParams }) => {
  const open = runHook(useOpenRecord, { context: { mode: 'module', widgetParams } });
  expect(open !== undefined).toBe(canOpen);
});
