import { expect, test } from 'vitest';
import { reportRepairs } from './reportRepairs';

test.each([
  [{ sort: null, customSortEnabled: true, customSortIds: ['b', 'a'] }, ['b', 'a']],
  [{ sort: [], customSortEnabled: true, customSortIds: 'b,a' }, undefined],
])('of the order %j, the manual one is %j', (sortWindow, ids) => {
  const report = reportRepairs.item({ id: 'r1', state: { sortWindow } });
  expect(report?.state.sortWindow?.customSortIds).toEqual(ids);
});

test('a report without its fields shows the titles, and a change without them keeps the fields', () => {
  const report = { id: 'r1', view_mode: 'kanban', state: { coverWindow: 'files' } };
  expect(reportRepairs.item(report)?.state).toEqual({
    coverWindow: 'files',
    fieldsWindow: { visibleFields: ['title'] },
  });
  expect(reportRepairs.changes(report)?.state).toEqual({ coverWindow: 'files' });
});

test('a cover or column that is no field counts as missing, so that the records still load', () => {
  const state = {
    coverWindow: 7,
    stackByWindow: { columnFieldSlug: ['status'], swimlaneFieldSlug: 'priority' },
  };
  const read = reportRepairs.item({ id: 'r1', state })?.state;
  expect(read?.coverWindow).toBeUndefined();
  expect(read?.stackByWindow).toEqual({ swimlaneFieldSlug: 'priority' });
});

test('conditions without a comparison are left out, and missing operators and directions are filled in', () => {
  const condition = { field: 'title', comparison: 'contains', value: 'a' };
  const conditions = [condition, { field: 'title', value: 'b' }];
  const state = {
    filterWindow: { new_filters: { conditions: [{ is_group: true, conditions }] } },
    sortWindow: { sort: [{ field: 'title' }, { field: 'status', direction: 'desc' }] },
    spotlightWindow: { spotlights: [{ color: '#0C41F3', filter: { fields: conditions } }] },
  };
  const group = { operator: 'and', conditions: [condition] };
  expect(reportRepairs.changes({ id: 'r1', state })?.state).toEqual({
    filterWindow: { new_filters: { operator: 'and', conditions: [{ is_group: true, ...group }] } },
    sortWindow: {
      sort: [
        { field: 'title', direction: 'asc' },
        { field: 'status', direction: 'desc' },
      ],
    },
    spotlightWindow: {
      spotlights: [{ color: '#0C41F3', filter: { operator: 'and', fields: [condition] } }],
    },
  });
});

test('a date of a calendar keeps its colour when that of its text is missing', () => {
  const fields = [{ slug: 'due', color: { background: '#3EAC40' } }];
  const read = reportRepairs.item({ id: 'r1', state: { calendarFieldsWindow: { fields } } });
  expect(read?.state.calendarFieldsWindow?.fields).toEqual(fields);
});
