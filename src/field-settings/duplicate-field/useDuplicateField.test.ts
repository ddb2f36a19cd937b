import { expect, test, vi } from 'vitest';
import { FieldService } from '@/api/FieldService';
import { reloadRecords } from '@/fields/reloadRecords';
import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import { defaultApplication } from '@/model/solutions/ApplicationModel';
import { stores } from '@/stores/stores';
import { runHook } from '@/stores/testing/runHook';
import { useDuplicateField } from './useDuplicateField';

vi.mock('@/fields/reloadRecords');
vi.mock('../usePlaceField', () => ({ usePlaceField: () => () => undefined }));

test.each([
  { type: FieldType.textfield, withData: true, isLoaded: true },
  { type: FieldType.textfield, withData: false, isLoaded: false },
  // The platform calculates its values, also those of the copy.
  { type: FieldType.lookupfield, withData: false, isLoaded: true },
])('the copy of a $type with values: $withData shows them at once: $isLoaded', async (row) => {
  const field: FieldModel = { slug: 'name', label: 'Name', field_type: row.type, params: {} };
  const application = { ...defaultApplication, id: 'app', structure: [field] };
  stores.applicationListStore.upsertApplication(application);
  const copy = { ...field, slug: 'copy', label: 'Copy' };
  const duplicate = vi
    .spyOn(FieldService, 'duplicateField')
    .mockResolvedValue({ ...application, structure: [field, copy] });
  vi.mocked(reloadRecords).mockReset().mockResolvedValue(undefined);
  await runHook(() => useDuplicateField(field), { context: { applicationId: 'app' } })('Copy', row.withData);
  expect(duplicate).toHaveBeenLastCalledWith('app', 'name', 'Copy', row.withData);
  expect(vi.mocked(reloadRecords).mock.calls).toEqual(row.isLoaded ? [['app']] : []);
});
