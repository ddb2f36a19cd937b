/*
 * Turns widget parameters into reports and checks the resulting settings: which of the two
 * possible filters counts, what stands in for absent settings, and what the repair at the end
 * removes. The same parameters can give different results, depending on whether the report is a
 * drill-in.
 */
import { expect, test } from 'vitest';
import { createReportFromWidgetParams, type RecordsWidgetParams } from './createReportFromWidgetParams';

const create = (params: RecordsWidgetParams, isDrillInMode: boolean) =>
  createReportFromWidgetParams({
    initialSolutionId: 'solution',
    initialReportId: 'widget',
    initialApplicationId: 'application',
    params,
    isDrillInMode,
  });

const condition = (field: string) => ({ field, comparison: 'eq', value: 1 }) as never;
const ownFilter = { operator: 'and', conditions: [condition('own')] } as const;
/**
 * The filter of a module that has no filter window: no conditions, joined by "or".
 */
const none = { operator: 'or', conditions: [] };

// `filter` counts only in a drill-in, and there its mere presence decides: even null wins over the
// filter window and gives an empty "and" group.
test.each<[string, RecordsWidgetParams, boolean, unknown]>([
  [
    'a module filters by its window',
    { filter_window: { new_filters: ownFilter as never } },
    false,
    ownFilter,
  ],
  [
    'a module ignores the pressed value',
    { filter: { operator: 'and', fields: [condition('a')] } },
    false,
    none,
  ],
  [
    'a drill-in filters by the pressed value',
    { filter: { operator: 'and', fields: [condition('a'), condition('b')] } },
    true,
    { operator: 'and', conditions: [condition('a'), condition('b')] },
  ],
  [
    'an empty filter shows everything',
    { filter: null, filter_window: { new_filters: ownFilter as never } },
    true,
    { operator: 'and', conditions: [] },
  ],
  [
    'without a filter the window counts',
    { filter_window: { new_filters: ownFilter as never } },
    true,
    ownFilter,
  ],
])('%s', (_case, params, isDrillInMode, expected) => {
  expect(create(params, isDrillInMode).state.filterWindow?.new_filters).toEqual(expected);
});

test('missing settings get defaults, empty ones stay empty', () => {
  const params: RecordsWidgetParams = {
    fields_window: { visible_fields: [], columns_width: null },
    group_by_window: { maxGroupsCount: 3 },
    cover_window: 'photo',
  };
  // Null counts as missing, so `columns_width` becomes an empty object, whereas the empty list of
  // visible fields is a valid choice and is kept.
  const { coverWindow, fieldsWindow, groupbyWindow } = create(params, false).state;
  expect(coverWindow).toBe('photo');
  expect(fieldsWindow).toEqual({ visibleFields: [], fixedFieldsCount: 0, columnsWidth: {}, collapsed: [] });
  expect(groupbyWindow).toEqual({ group: [], collapsed: {}, maxGroupsCount: 3 });
  // A drill-in takes these settings from `drill_in`, which is absent here, so the empty list
  // beside it has no effect and the title is shown.
  expect(create(params, true).state.fieldsWindow?.visibleFields).toEqual(['title']);
});

test('invalid settings of other clients are left out, as in a report', () => {
  const sort = [null, { field: 'status', direction: 'asc' }];
  const params = { sort_window: { sort }, spotlight_window: { spotlights: {} } };
  // The cast lets malformed settings through the type check, as they could arrive from outside.
  const { sortWindow, spotlightWindow } = create(params as unknown as RecordsWidgetParams, false).state;
  // Only the broken rule is dropped from the list, but spotlights that are no list at all cost the
  // report that whole window.
  expect(sortWindow?.sort).toEqual([sort[1]]);
  expect(spotlightWindow).toBeUndefined();
});
