/*
 * Checks how the sort, the filter and the columns of a sub-items field change together. Each
 * update returns a changed field, which is handed to the next update or to `getSubItemsView`,
 * which reads the sort and filter back. `defaultFilterModel` then turns what was read into the
 * starting state of a filter form. The columns are in `params.structure`, and the tests share one
 * field with a text and a status column.
 */
import { expect, test } from 'vitest';
import { Comparisons } from '../reports/Comparisons';
import { SortDirection } from '../reports/SortDirection';
import type { FieldModel } from './FieldModel';
import { FieldType } from './FieldType';
import {
  ALL_CHOICES,
  defaultFilterModel,
  getSubItemsView,
  mapFilterAvailableFields,
  updateDeleteField,
  updateFilterField,
  updateSortField,
} from './subItems';

const { asc, desc } = SortDirection;

const column = (slug: string, type: FieldType): FieldModel => ({
  slug,
  label: slug,
  field_type: type,
  params: {},
});

const field: FieldModel = {
  ...column('parts', FieldType.subitemsfield),
  params: {
    structure: [column('name', FieldType.textfield), column('state', FieldType.statusfield)],
    visible_fields: ['name', 'state'],
    field_views: [{ sort_data: [], filter_data: null }],
  },
};
/**
 * Writes each level as `slug direction`, in order of precedence, so that one comparison covers
 * both the levels and their sequence.
 */
const sortOf = (changed: FieldModel) =>
  getSubItemsView(changed).sort_data?.map((rule) => `${rule.field} ${rule.direction}`);

test('a column whose sort changes becomes the last level', () => {
  const both = updateSortField(updateSortField(field, 'name', asc), 'state', desc);
  expect(sortOf(both)).toEqual(['name asc', 'state desc']);
  // This call and the two after it start from the same `both`. The last one still expects `name
  // asc`, so an update must not alter the field it is given.
  expect(sortOf(updateSortField(both, 'name', desc))).toEqual(['state desc', 'name desc']);
  // Without a direction, the column's level is removed.
  expect(sortOf(updateSortField(both, 'name'))).toEqual(['state desc']);
  // A colleague has deleted it in the meantime.
  expect(sortOf(updateSortField(both, 'gone', asc))).toEqual(['name asc', 'state desc']);
});

test('a deleted column is removed from the sort, but not from the filter', () => {
  const condition = { field: 'state', comparison: Comparisons.is, value: 'open' };
  const changed = updateDeleteField(
    updateFilterField(updateSortField(field, 'state', asc), condition),
    'state',
  );
  // `toMatchObject` compares arrays by length too, so a `state` column left in either list would
  // fail here.
  expect(changed.params).toMatchObject({ visible_fields: ['name'], structure: [{ slug: 'name' }] });
  expect(getSubItemsView(changed)).toEqual({ sort_data: [], filter_data: condition });
});

test('the parts of a deleted column are not shown any more', () => {
  const structure = [column('name', FieldType.textfield), column('home', FieldType.addressfield)];
  // `home_2` is a column of its own that merely begins like the deleted one. Only slugs that
  // continue with a dot are parts, so matching on the bare prefix `home` would hide too much.
  const visible_fields = ['name', 'home.city', 'home_2'];
  const shown = updateSortField({ ...field, params: { structure, visible_fields } }, 'home.city', asc);
  const changed = updateDeleteField(shown, 'home');
  expect(changed.params).toMatchObject({ visible_fields: ['name', 'home_2'], structure: [{ slug: 'name' }] });
  expect(sortOf(changed)).toEqual([]);
});

test('a filter on "All" is stored without a value', () => {
  const columns = mapFilterAvailableFields(field.params.structure ?? []);
  // `ALL_CHOICES` exists only while the filter is edited: it is left out when the filter is
  // stored, and a stored condition without a value is read as `ALL_CHOICES` again.
  const start = defaultFilterModel(getSubItemsView(field), columns, 'name');
  expect(start).toMatchObject({ field: 'state', value: ALL_CHOICES });
  const stored = getSubItemsView(updateFilterField(field, start));
  expect(stored.filter_data).toEqual({ field: 'state', comparison: Comparisons.is });
  expect(defaultFilterModel(stored, columns, 'name').value).toBe(ALL_CHOICES);
});

test('a column with several choices is compared with a list, also by a filter that is stored with "is"', () => {
  const condition = { field: 'areas', comparison: Comparisons.is, value: 'print' };
  const structure = [column('areas', FieldType.multipleselectfield)];
  // The stored condition keeps its old form; the comparison and the list are adapted as the view
  // is read, so `print` becomes `['print']`.
  const stored = { ...field, params: { structure, field_views: [{ filter_data: condition }] } };
  expect(getSubItemsView(stored).filter_data).toEqual({
    field: 'areas',
    comparison: Comparisons.has_any_of,
    value: ['print'],
  });
});

test('a stored "no" is a value', () => {
  const condition = { field: 'state', comparison: Comparisons.is, value: false };
  // Only an absent value may turn into `ALL_CHOICES`; a test for falsy values would lose this
  // `false`.
  expect(defaultFilterModel({ filter_data: condition }, field.params.structure ?? [], '').value).toBe(false);
});

// Deleting a column leaves its condition in the stored filter, so the form has to cope with a slug
// that is not among the columns. It falls back to `state` and drops the old value `open`, which
// belonged to the other column.
test('the filter starts anew when its column was deleted', () => {
  const condition = { field: 'deleted', comparison: Comparisons.is, value: 'open' };
  const start = defaultFilterModel({ filter_data: condition }, [column('state', FieldType.statusfield)], '');
  expect(start).toMatchObject({ field: 'state', value: ALL_CHOICES });
});
