/*
 * Runs `reloadRecords` on the real stores, with only the request to the server replaced, for a
 * table that has just got a second field.
 */
import { expect, test, vi } from 'vitest';
import { RecordService } from '@/api/RecordService';
import { defaultApplication } from '@/model/solutions/ApplicationModel';
import { stores } from '@/stores/stores';
import { reloadRecords } from './reloadRecords';

test('an open table gets the values of a new field, and no records that its view does not show', async () => {
  const { applicationListStore, solutionRecordsStore } = stores;
  const structure = ['title', 'city'].map(
    (slug) => ({ slug, label: '', field_type: 'textfield', params: {} }) as const,
  );
  applicationListStore.upsertApplication({ ...defaultApplication, id: 'a1', structure });
  const record = (id: string, values: object) => ({ id, application_id: 'a1', ...values });
  // No held record has a `city`, so that is the one slug to ask for, besides the two that identify
  // a record.
  solutionRecordsStore.setRecords('a1', [record('r1', { title: 'Atlas' })]);
  const load = vi
    .spyOn(RecordService, 'fetchRecordsByApplicationId')
    .mockResolvedValue({ items: [record('r1', { city: 'Oslo' }), record('hidden', { city: 'Faro' })] });
  await reloadRecords('a1');
  expect(load).toHaveBeenCalledExactlyOnceWith('a1', { fields: ['id', 'application_id', 'city'] });
  // "Oslo" is merged into the record without losing "Atlas", and the record "hidden" is left out.
  expect(solutionRecordsStore.getRecords('a1')).toEqual([record('r1', { title: 'Atlas', city: 'Oslo' })]);
});
