/*
 * Runs the hook against the stores with mocked services and checks which requests it sends: for
 * the copy, for its values and for the removal of an earlier copy. Each test first puts the
 * application "app" into the list store, because the hook works on the application whose id is in
 * the context. The last two tests let a first attempt fail and then look at what a second one
 * does.
 */
import { expect, test, vi } from 'vitest';
import { ApplicationService } from '@/api/ApplicationService';
import { FieldService } from '@/api/FieldService';
import { SolutionService } from '@/api/SolutionService';
import { reloadRecords } from '@/fields/reloadRecords';
import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import { defaultApplication } from '@/model/solutions/ApplicationModel';
import { stores } from '@/stores/stores';
import { runHook } from '@/stores/testing/runHook';
import { useDuplicateField } from './useDuplicateField';

vi.mock('@/fields/reloadRecords');
// Placing the copy does nothing here, so the tests see only the requests for the copy and its
// values.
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
  // Drops the calls of the previous row, since the last line of the test compares the whole list
  // of calls.
  vi.mocked(reloadRecords).mockReset().mockResolvedValue(undefined);
  await runHook(() => useDuplicateField(field), { context: { applicationId: 'app' } })('Copy', row.withData);
  expect(duplicate).toHaveBeenLastCalledWith('app', 'name', 'Copy', row.withData);
  expect(vi.mocked(reloadRecords).mock.calls).toEqual(row.isLoaded ? [['app']] : []);
});

test('a copy whose answer was lost is replaced when its values are wanted after all', async () => {
  const field: FieldModel = { slug: 'name', label: 'Name', field_type: FieldType.textfield, params: {} };
  const application = { ...defaultApplication, id: 'app', structure: [field] };
  stores.applicationListStore.upsertApplication(application);
  const withCopy = (slug: string) => ({
    ...application,
    structure: [field, { ...field, slug, label: 'Copy' }],
  });
  const duplicate = vi.spyOn(FieldService, 'duplicateField').mockReset();
  duplicate.mockRejectedValueOnce(new Error('no answer')).mockResolvedValueOnce(withCopy('second'));
  const find = vi.spyOn(ApplicationService, 'findApplication');
  // The lookup fails once as well, then shows a copy with the slug "first". So the first attempt
  // ends with its error, and the second can find what that attempt left behind.
  find.mockRejectedValueOnce(new Error('offline')).mockResolvedValue(withCopy('first'));
  const remove = vi.spyOn(SolutionService, 'deleteFieldFromReport').mockResolvedValue(application);
  const copy = await runHook(() => useDuplicateField(field), { context: { applicationId: 'app' } });

  await expect(copy('Copy', false)).rejects.toThrow('no answer');
  await copy('Copy', true);
  // The copy that was found has no values and cannot get them later, so it is deleted and a second
  // request asks for a copy with values.
  expect(remove.mock.calls).toEqual([['app', 'first']]);
  expect(duplicate.mock.calls.map(([, , , withData]) => withData)).toEqual([false, true]);
});

test('a copy that is there although its answer was lost stays when the field is copied again later', async () => {
  const field: FieldModel = { slug: 'name', label: 'Name', field_type: FieldType.textfield, params: {} };
  const used = { ...field, slug: 'used', label: 'Remark' };
  const application = { ...defaultApplication, id: 'app', structure: [field] };
  stores.applicationListStore.upsertApplication(application);
  const duplicate = vi.spyOn(FieldService, 'duplicateField').mockReset();
  vi.spyOn(ApplicationService, 'findApplication').mockRejectedValueOnce(new Error('offline'));
  const remove = vi.spyOn(SolutionService, 'deleteFieldFromReport').mockReset();
  // Runs the hook anew for each attempt, as opening the modal again would. This matters because
  // `listed` is filled once, on the first render.
  const open = () => runHook(() => useDuplicateField(field), { context: { applicationId: 'app' } });
  duplicate.mockRejectedValueOnce(new Error('no answer'));
  await expect(open()('Remark', true)).rejects.toThrow('no answer');

  // The copy from the failed attempt is in the structure before the hook runs again. It is
  // therefore in `listed`, and `isSent` rejects it although it bears the label that was sent
  // first.
  stores.applicationListStore.upsertApplication({ ...application, structure: [field, used] });
  const another = { ...field, slug: 'another', label: 'Copy' };
  duplicate.mockResolvedValueOnce({ ...application, structure: [field, used, another] });
  await open()('Copy', false);
  // Two requests in all and no deletion: "Remark" may be in use by now and must survive the second
  // copy, even though that one is wanted without values.
  expect([duplicate.mock.calls.length, remove.mock.calls.length]).toEqual([2, 0]);
});
