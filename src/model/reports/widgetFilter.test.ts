/*
 * Checks that joined widget filters match only what all of them match, and that malformed entries
 * are dropped. The result has "and" as its operator and is kept flat where that does not change
 * its meaning.
 */
import { expect, test } from 'vitest';
import type { FilterItemModel } from './filterTree';
import { joinFilters, type WidgetFilter } from './widgetFilter';

const [a, b, c] = ['a', 'b', 'c'].map(
  (field) => ({ field, comparison: 'is', value: 1 }) as unknown as FilterItemModel,
) as [FilterItemModel, FilterItemModel, FilterItemModel];
/**
 * The expected form of "a or b" within an "and": a group keeps its own operator.
 */
const either = { is_group: true, operator: 'or', conditions: [a, b] };

// The single condition c stays flat despite its "or", which has no effect on one condition. In the
// last case, a group without conditions stays with an empty list, while a condition without a
// field is dropped.
test.each<{ name: string; filters: (WidgetFilter | null | undefined)[]; fields: unknown[] }>([
  { name: 'nothing', filters: [undefined, null, {}], fields: [] },
  {
    name: 'the flat filters of a chart and a widget',
    filters: [
      { operator: 'and', fields: [c] },
      { operator: 'and', fields: [a, b] },
    ],
    fields: [c, a, b],
  },
  {
    name: 'the choices of a filter widget',
    filters: [{ operator: 'and', fields: [c] }, { conditions: [a, b] }],
    fields: [c, a, b],
  },
  {
    name: '"a or b", which must not let in records without c',
    filters: [
      { operator: 'or', fields: [c] },
      { operator: 'or', fields: [a, b] },
    ],
    fields: [c, either],
  },
  {
    name: 'the conditions among what other clients have stored',
    filters: [
      { fields: {}, conditions: 'none' } as unknown as WidgetFilter,
      { fields: [null, 'a', { comparison: 'is' }, { is_group: true }, a] } as unknown as WidgetFilter,
    ],
    fields: [{ is_group: true, conditions: [] }, a],
  },
])('joins $name', ({ filters, fields }) => {
  expect(joinFilters(...filters)).toEqual({ operator: 'and', fields });
});
