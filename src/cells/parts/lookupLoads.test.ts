import { autorun } from 'mobx';
import { afterEach, expect, test, vi } from 'vitest';
import { BulkService } from '@/api/BulkService';
import { TagService } from '@/api/TagService';
import { RecordStore } from '@/stores/RecordStore';
import { stores } from '@/stores/stores';
import { addBulkRecordsByRecordIds, getTagsOfSolution } from './lookupLoads';

afterEach(() => void vi.restoreAllMocks());

test('cells rendered together share one request for missing records', async () => {
  const store = new RecordStore();
  store.setBulkRecord({ id: 'held', application_id: 'clients' });
  const request = vi
    .spyOn(BulkService, 'fetchLinkedRecordsAsDictionary')
    .mockRejectedValueOnce(new Error('offline'))
    .mockImplementation(async (refs) =>
      Object.fromEntries(
        refs.map((ref) => [ref?.record, { id: ref?.record ?? '', application_id: 'clients' }]),
      ),
    );
  const askedIds = () => request.mock.calls.map(([refs]) => refs.map((ref) => ref?.record));
  const drawCells = () => {
    addBulkRecordsByRecordIds(store, ['held', 'a'], 'clients');
    addBulkRecordsByRecordIds(store, ['a', 'b'], 'clients');
  };

  drawCells();
  await vi.waitFor(() => expect(askedIds()).toEqual([['a', 'b']]));
  await Promise.resolve();
  drawCells();
  await vi.waitFor(() => expect([...store.bulkRecords.keys()]).toEqual(['held', 'a', 'b']));
  drawCells();
  expect(askedIds()).toEqual([
    ['a', 'b'],
    ['a', 'b'],
  ]);
  // Nothing is pushed about them while their table is not open.
  stores.solutionStore.noteOpening();
  drawCells();
  await vi.waitFor(() => expect(askedIds().at(-1)).toEqual(['held', 'a', 'b']));
});

test('all cells of a solution share one request for its tags', async () => {
  const request = vi
    .spyOn(TagService, 'getTagsLabelBySolutionId')
    .mockResolvedValue([{ id: 'tag', label: 'Website' }]);
  const shown: string[] = [];
  const cells = [0, 1].map((cell) =>
    autorun(() => {
      shown[cell] = getTagsOfSolution('clients')
        .map(({ label }) => label)
        .join();
    }),
  );
  await vi.waitFor(() => expect(shown).toEqual(['Website', 'Website']));
  expect(request).toHaveBeenCalledTimes(1);
  cells.forEach((stop) => stop());
});
