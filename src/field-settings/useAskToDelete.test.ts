/*
 * Checks that the table of an open form wins over the table of the report in the context. Both
 * have the same `city` field, so only the id in the request tells which one was used.
 */
import { expect, test, vi } from 'vitest';
import { SolutionService } from '@/api/SolutionService';
import type { FieldModel } from '@/model/fields/FieldModel';
import { initialRecordModalData } from '@/model/records/RecordModalData';
import { defaultApplication } from '@/model/solutions/ApplicationModel';
import { openActionSheets } from '@/platform/useActionSheet.web';
import { stores } from '@/stores/stores';
import { runHook } from '@/stores/testing/runHook';
import { useAskToDelete } from './useAskToDelete';

test('a field is deleted from the table of its form, not from that of the report behind it', async () => {
  const structure: FieldModel[] = [{ slug: 'city', label: 'City', field_type: 'textfield', params: {} }];
  const [behind, edited] = ['behind', 'edited'].map((id) => ({ ...defaultApplication, id, structure }));
  for (const application of [behind, edited]) stores.applicationListStore.upsertApplication(application!);
  // The key `form` must equal the `modalKey` given to the hook below, as it links the hook to the
  // edited table.
  stores.recordStore.setRecordModals('form', { ...initialRecordModalData, currentApplication: edited! });
  const send = vi.spyOn(SolutionService, 'deleteFieldFromReport').mockResolvedValue(edited!);
  const ask = runHook(useAskToDelete, {
    context: { applicationId: 'behind' },
    params: { modalKey: 'form' },
  });
  const onDeleted = vi.fn();
  ask('city', { onDeleted });
  expect(send).not.toHaveBeenCalled();
  // Answers the open sheet with its first option, the one that deletes.
  await openActionSheets.items[0]?.callback(0);
  // The callback of the sheet doesn't wait for the deletion, so the test has to.
  await vi.waitFor(() => expect(onDeleted).toHaveBeenCalled());
  expect(send.mock.calls).toEqual([['edited', 'city']]);
});
