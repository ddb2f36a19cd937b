/*
 * Checks that a linked-record field sorts by the titles of the linked records, not by their ids.
 */
import { expect, test } from 'vitest';
import type { FieldModel } from '@/model/fields/FieldModel';
import { SortDirection } from '@/model/reports/SortDirection';
import { stores } from '@/stores/stores';
import { runHook } from '@/stores/testing/runHook';
import { useSort } from './useSort';

test('records of another table are sorted by the titles of what they link to', () => {
  const project: FieldModel = { slug: 'project', label: '', field_type: 'linkedrecordfield', params: {} };
  const titles = { p1: 'Orion', p2: 'Atlas' };
  const links = Object.entries(titles).map(([id, title]) => ({ id, title, application_id: 'projects' }));
  // The links are filed under 'tasks', the application of the sorted records, although they belong
  // to 'projects'. getSortedRecords takes that id from the first task.
  stores.recordStore.setRelatedRecords('tasks', links);
  const tasks = Object.keys(titles).map((id) => ({ id: `of ${id}`, application_id: 'tasks', project: [id] }));
  const { getSortedRecords } = runHook(useSort);
  const sorted = getSortedRecords(tasks, [{ field: 'project', direction: SortDirection.asc }], [project]);
  // Atlas (p2) comes before Orion (p1); sorting by id would give the opposite order.
  expect(sorted.map(({ id }) => id)).toEqual(['of p2', 'of p1']);
});
