import { expect, test } from 'vitest';
import { reportRepairs } from './reportRepairs';

test('a report without its fields shows the titles, and a change without them keeps the fields', () => {
  const report = { id: 'r1', view_mode: 'kanban', state: { coverWindow: 'files' } };
  expect(reportRepairs.item(report)?.state).toEqual({
    coverWindow: 'files',
    fieldsWindow: { visibleFields: ['title'] },
  });
  expect(reportRepairs.changes(report)?.state).toEqual({ coverWindow: 'files' });
});
