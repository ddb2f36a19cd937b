/*
 * Checks which fields `findReaders` reports as empty once a given field is deleted, using two
 * tables that are linked in both directions. Slugs are the lowercased labels, so the settings
 * below can name fields by them.
 */
import { expect, test } from 'vitest';
import type { FieldModel } from '@/model/fields/FieldModel';
import { findReaders } from './findReaders';

const field = (label: string, params: FieldModel['params'] = {}) =>
  ({ slug: label.toLowerCase(), label, field_type: 'countfield', params }) as FieldModel;

const tasks = field('Tasks', { linked_application: 'tasks', symmetric_field: 'project' });
const hours = field('Hours');
/**
 * Reads through the link `tasks` and takes `hours` from its target, so losing either field empties
 * it.
 */
const sum = { linked_field: 'tasks', target_application: 'tasks', field_selection: 'hours' };
const tables = [
  {
    id: 'projects',
    name: 'Projects',
    structure: [tasks, field('Number', { linked_field: 'tasks' }), field('Sum', sum)],
  },
  { id: 'tasks', name: 'Tasks', structure: [hours, field('Client', { linked_field: 'project' })] },
];

// A reader in the deleted field's own table is listed by label alone, one elsewhere with its
// table's name. `Client` counts for `tasks` because it reads through `project`, the symmetric
// field of that link.
test.each([
  { deleted: tasks, table: 'projects', readers: ['Number', 'Sum', 'Client (Tasks)'] },
  { deleted: hours, table: 'tasks', readers: ['Sum (Projects)'] },
  { deleted: field('Other'), table: 'tasks', readers: [] },
])('without $deleted.label, these fields are empty: $readers', ({ deleted, table, readers }) => {
  expect(findReaders(tables, table, deleted)).toEqual(readers);
});
