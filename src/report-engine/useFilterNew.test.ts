import { expect, test, vi } from 'vitest';
import { RecordService } from '@/api/RecordService';
import type { FieldModel } from '@/model/fields/FieldModel';
import { stores } from '@/stores/stores';
import { runHook } from '@/stores/testing/runHook';
import { useFilterNew } from './useFilterNew';

test('the form of a new record asks for no links of its record: that would give those of all records', async () => {
  const field: FieldModel = { slug: 'client', label: '', field_type: 'linkedrecordfield', params: {} };
  const condition = {
    field: 'client',
    comparison: 'has_any_of',
    value: ['client'],
    is_dynamic_value: true,
  } as const;
  const fetch = vi.spyOn(RecordService, 'fetchRecordsWithRelated').mockResolvedValue({ related_records: [] });
  const { getFilteredRecords } = runHook(() =>
    useFilterNew({ operator: 'and', fields: [condition] }, [field], 'linked'),
  );
  await getFilteredRecords([]);
  stores.recordStore.setCurrentRecordId('edited');
  await getFilteredRecords([]);
  const linked = [{ applicationID: 'linked', relatedFieldsIDs: ['client'] }];
  const edited = [{ applicationID: '', recordID: 'edited', relatedFieldsIDs: ['client'] }];
  expect(fetch.mock.calls).toEqual([linked, edited, linked]);
});
