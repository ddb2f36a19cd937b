import { expect, test } from 'vitest';
import type { FieldModel } from './FieldModel';
import { findReaders, findTableReaders } from './findReaders';

const field = (label: string, params: FieldModel['params'] = {}) =>
  ({ slug: label.toLowerCase(), label, field_type: 'countfield', params }) as FieldModel;

const tasks = field('Tasks', { linked_application: 'tasks', symmetric_field: 'project' });
const hours = field('Hours');
const sum = { linked_field: 'tasks', target_application: 'tasks', field_selection: 'hours' };
const project = field('Project', { linked_application: 'projects' });
const cost = field('Cost', { formula: '{hours} * 90' });
const tables = [
  {
    id: 'projects',
    name: 'Projects',
    structure: [tasks, field('Number', { linked_field: 'tasks' }), field('Sum', sum)],
  },
  {
    id: 'tasks',
    name: 'Tasks',
    structure: [hours, cost, project, field('Client', { linked_field: 'project' })],
  },
];

test.each([
  { deleted: tasks, table: 'projects', readers: ['Number', 'Sum', 'Client (Tasks)'] },
  { deleted: hours, table: 'tasks', readers: ['Sum (Projects)', 'Cost'] },
  { deleted: field('Other'), table: 'tasks', readers: [] },
])('without $deleted.label, these fields are empty: $readers', ({ deleted, table, readers }) => {
  expect(findReaders(tables, table, deleted)).toEqual(readers);
});

test.each([
  { table: 'tasks', readers: ['Number (Projects)', 'Sum (Projects)'] },
  { table: 'projects', readers: ['Client (Tasks)'] },
])('without the table $table, these fields are empty: $readers', ({ table, readers }) => {
  expect(findTableReaders(tables, table)).toEqual(readers);
});
