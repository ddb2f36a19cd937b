/*
 * Checks when the linked-record filter sends requests and which records it lets through. A spy
 * stands in for the request for related records, so the tests read its calls to see what was asked
 * for. The hook runs with small hand-made filters, and the function it returns is then called
 * directly.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { RecordService } from '@/api/RecordService';
import type { FieldModel } from '@/model/fields/FieldModel';
import { Comparisons } from '@/model/reports/Comparisons';
import { stores } from '@/stores/stores';
import { runHook } from '@/stores/testing/runHook';
import { useFilterNew } from './useFilterNew';

const client: FieldModel = { slug: 'client', label: '', field_type: 'linkedrecordfield', params: {} };
const fetch = vi.spyOn(RecordService, 'fetchRecordsWithRelated');

// The reset drops the calls and the answer of the test before, which the exact call lists below
// depend on. `void` keeps the spy from being returned: Vitest would run a returned function as
// cleanup.
beforeEach(() => void fetch.mockReset().mockResolvedValue({ related_records: [] }));

const condition = {
  field: 'client',
  comparison: Comparisons.has_any_of,
  value: ['client'],
  is_dynamic_value: true,
};

test('the form of a new record asks for no links of its record: that would give those of all records', async () => {
  const { getFilteredRecords } = runHook(() =>
    useFilterNew({ operator: 'and', fields: [condition] }, [client], 'linked'),
  );
  // No record id is set yet, so this call must send nothing; the one after `setCurrentRecordId`
  // accounts for the single expected request.
  await getFilteredRecords([]);
  stores.recordStore.setCurrentRecordId('edited');
  await getFilteredRecords([]);
  expect(fetch.mock.calls).toEqual([
    [{ applicationID: '', recordID: 'edited', relatedFieldsIDs: ['client'] }],
  ]);
});

test('the records to link follow what was chosen a moment ago, and is not saved yet', async () => {
  const linked = { ...client, params: { linked_application: 'clients' } };
  const { getFilteredRecords } = runHook(() =>
    useFilterNew({ operator: 'and', fields: [condition] }, [linked], 'linked'),
  );
  const records = ['atlas', 'orion'].map((id) => ({ id, application_id: 'linked', client: [`of ${id}`] }));
  const chosen = { id: 'of orion', application_id: 'clients' };
  const { recordsForDisplay } = await getFilteredRecords(records, () => [chosen]);
  // Orion links to the chosen id and Atlas does not. Since the callback returned a list, the
  // stored links are not requested.
  expect(recordsForDisplay.map(({ id }) => id)).toEqual(['orion']);
  expect(fetch).not.toHaveBeenCalled();
});

test.each([
  { reader: 'a condition on their titles', comparison: Comparisons.is_contains, shown: [], asks: true },
  { reader: 'a condition on their ids', comparison: Comparisons.has_any_of, shown: [], asks: false },
  { reader: 'a field on the cards', comparison: undefined, shown: [client], asks: true },
  { reader: 'nothing', comparison: undefined, shown: [], asks: false },
])('asks for what the records link to when it is read by $reader: $asks', async (options) => {
  const { comparison, shown, asks } = options;
  const linked = { id: 'c1', application_id: 'clients', title: 'Atlas' };
  fetch.mockResolvedValue({ related_records: [linked] });
  const fields = comparison ? [{ field: 'client', comparison, value: 'Atlas' }] : [];
  const { getFilteredRecords } = runHook(() =>
    useFilterNew({ operator: 'and', fields }, [client], 'linked', shown),
  );
  const { relatedRecords } = await getFilteredRecords([]);
  // Without a dynamic condition there are no links of an edited record, so the result falls back
  // to those of the linked application.
  expect(relatedRecords).toEqual(asks ? [linked] : []);
  expect(fetch.mock.calls).toEqual(asks ? [[{ applicationID: 'linked', relatedFieldsIDs: ['client'] }]] : []);
});
