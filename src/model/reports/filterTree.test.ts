/*
 * Checks how a filter is edited, opened and saved, which fields and parts are offered for it, how
 * record values are read by address, and when a condition depends on the current day. The tests
 * share one field structure and one filter tree, both deeply frozen, so code that wrote to its
 * input would throw instead of spoiling a later case. Edited trees are compared as short strings
 * made by draw, which leaves out the random ids; opening and saving compare whole objects.
 */
import { describe, expect, test } from 'vitest';
import { deepFreeze } from '@/utils/deepFreeze';
import { DateModes } from '../fields/DateModes';
import type { FieldModel } from '../fields/FieldModel';
import { FieldType } from '../fields/FieldType';
import { Comparisons } from './Comparisons';
import { dependsOnDay } from './dependsOnDay';
import {
  getAllParseFields,
  getFieldsWithNestedFieldsDictionary,
  getFieldValue,
  isFieldAvailable,
  prepareFilterFieldsStructure,
} from './filterFields';
import { formatFilterToApiView, generateNewFilter, getFilterDefaultValue } from './filterForm';
import {
  addFilter,
  addGroupFilter,
  checkIsGroupedCondition,
  getUnwrappedGroupConditions,
  removeGroupedFilter,
  updateFilter,
  updateGroupOperator,
  type FilterItemModel,
} from './filterTree';
import { ViewControlType } from './ViewControlType';

/**
 * The label is the slug in capitals, so an expected text such as 'RANGE: TO_DATE' shows that it
 * was built from labels and not from slugs.
 */
function makeField(slug: string, fieldType: FieldType, params: FieldModel['params'] = {}): FieldModel {
  return { slug, label: slug.toUpperCase(), field_type: fieldType, params };
}

const part = (slug: string) => makeField(slug, FieldType.textfield);
const ends = { nested: [part('from_date'), part('to_date')] };

/**
 * followed_by is one of the hidden fields. The target of looked has no parts of its own, so the
 * ends listed for looked can only come from the lookup's params.
 */
const structure = deepFreeze([
  makeField('title', FieldType.recordtitlefield),
  makeField('followed_by', FieldType.userfield),
  makeField('address', FieldType.addressfield, {
    nested: [part('location_city'), part('location_longitude'), part('location_latitude')],
  }),
  makeField('range', FieldType.daterangefield, ends),
  makeField('looked', FieldType.lookupfield, {
    ...ends,
    target_field_structure: makeField('range', FieldType.daterangefield),
  }),
]);

/**
 * The value equals the id, so the letters in a drawn tree tell which conditions are left and
 * where.
 */
const condition = (id: string) => ({ id, field: 'title', comparison: 'is' as const, value: id });

/** a, (b, (c)), () */
const tree: FilterItemModel[] = deepFreeze([
  condition('a'),
  {
    id: 'outer',
    is_group: true,
    operator: 'and',
    conditions: [
      condition('b'),
      { id: 'inner', is_group: true, operator: 'or', conditions: [condition('c')] },
    ],
  },
  { id: 'empty', is_group: true, operator: 'or', conditions: [] },
]);

/** The tree as a string: a group's operator, then its members. */
function draw(items: readonly FilterItemModel[]): string {
  // An empty group is drawn as "or()", so it stays visible in the result. The whole tree reads "a
  // and(b or(c)) or()".
  return items
    .map((item) =>
      checkIsGroupedCondition(item) ? `${item.operator}(${draw(item.conditions)})` : String(item.value),
    )
    .join(' ');
}

// The edits run while this table is built, all on the same tree, so each must leave it unchanged.
// Removing c empties the inner group, which goes too, while outer stays because it still holds b;
// the group that was empty from the start also disappears, which leaves "a and(b)".
test.each([
  {
    edit: 'add to the root',
    result: addFilter(tree, undefined, condition('x')),
    drawn: 'a and(b or(c)) or() x',
  },
  {
    edit: 'add to an inner group',
    result: addFilter(tree, 'inner', condition('x')),
    drawn: 'a and(b or(c x)) or()',
  },
  {
    edit: 'add to no known group',
    result: addFilter(tree, 'gone', condition('x')),
    drawn: 'a and(b or(c)) or()',
  },
  {
    edit: 'add a group',
    result: addGroupFilter(tree, condition('x'), 'or'),
    drawn: 'a and(b or(c)) or() or(x)',
  },
  {
    edit: 'add a group to a group',
    result: addGroupFilter(tree, condition('x'), 'and', 'outer'),
    drawn: 'a and(b or(c) and(x)) or()',
  },
  {
    edit: 'change an inner condition',
    result: updateFilter(tree, { ...condition('c'), value: 'new' }),
    drawn: 'a and(b or(new)) or()',
  },
  {
    edit: 'change an operator',
    result: updateGroupOperator(tree, 'and', 'inner'),
    drawn: 'a and(b and(c)) or()',
  },
  { edit: 'change no operator', result: updateGroupOperator(tree, 'and'), drawn: 'a and(b or(c)) or()' },
  { edit: 'remove the last of a group', result: removeGroupedFilter(tree, 'c'), drawn: 'a and(b)' },
  { edit: 'remove a group', result: removeGroupedFilter(tree, 'outer'), drawn: 'a' },
  { edit: 'flatten', result: getUnwrappedGroupConditions(tree), drawn: 'a b c' },
])('$edit', ({ result, drawn }) => {
  expect(draw(result)).toBe(drawn);
});

describe('opening and saving', () => {
  test('an empty filter opens with one condition and is saved without what editing needs', () => {
    const opened = getFilterDefaultValue(structure, []);
    // The default condition is put in after the field types were added, so it has an id but no
    // field_type. The id is random and can only be checked by its type.
    expect(opened).toEqual([{ id: expect.any(String), comparison: 'is', field: 'title', value: '' }]);
    expect(formatFilterToApiView(opened)).toEqual([{ comparison: 'is', field: 'title', value: '' }]);
  });

  test('conditions get the type of their field or part; those of deleted fields are dropped', () => {
    // The three conditions cover a part that exists, an unknown part of an existing field, and an
    // unknown field.
    const stored: FilterItemModel[] = [
      {
        is_group: true,
        operator: 'and',
        conditions: [
          { field: 'address.location_city', comparison: 'is', value: 'Graz' },
          { field: 'address.gone', comparison: 'is', value: '' },
          { field: 'gone', comparison: 'is', value: '' },
        ],
      },
    ];
    const opened = getFilterDefaultValue(structure, stored);
    // toMatchObject also compares the length of arrays, so this proves that the other two
    // conditions are gone.
    expect(getUnwrappedGroupConditions(opened)).toMatchObject([{ value: 'Graz', field_type: 'textfield' }]);
    expect(opened[0]?.id).toBeTruthy();
    // The dropped conditions do not come back on saving: the stored filter shrinks to the one
    // whose field was found.
    expect(formatFilterToApiView(opened)).toEqual([
      {
        is_group: true,
        operator: 'and',
        conditions: [{ field: 'address.location_city', comparison: 'is', value: 'Graz' }],
      },
    ]);
  });

  test('a new condition starts with the title field', () => {
    // 'contains' differs from the fallback 'is', so the expected comparison can only come from
    // this registry.
    const registry = {
      recordtitlefield: { comparisons_options: [{ label: '', value: 'contains' as const }] },
    };
    // Reversed, the structure has title last, so the title field must be found by its type and not
    // by being first.
    const fields = getFieldsWithNestedFieldsDictionary(structure.toReversed());
    expect(generateNewFilter(fields, registry)).toMatchObject({
      field: 'title',
      comparison: 'contains',
      value: null,
    });
    expect(generateNewFilter({}, registry)).toBeUndefined();
  });
});

test('the filter editor lists each date of a range under the range, and addresses without coordinates', () => {
  const fields = prepareFilterFieldsStructure(structure);
  // The order follows the labels ADDRESS, FOLLOWED_BY, LOOKED, RANGE, TITLE. followed_by is listed
  // because prepareFilterFieldsStructure does not apply hiddenFields, unlike the functions in the
  // next test.
  expect(fields.map(({ slug, icon }) => [slug, icon])).toEqual([
    ['address', undefined],
    ['followed_by', undefined],
    ['looked.from_date', 'lookup'],
    ['looked.to_date', 'lookup'],
    ['range.from_date', undefined],
    ['range.to_date', undefined],
    ['title', undefined],
  ]);
  expect(fields.find(({ slug }) => slug === 'range.to_date')?.label).toBe('RANGE: TO_DATE');
  expect(fields[0]?.params.nested?.map(({ slug }) => slug)).toEqual(['location_city']);
});

test('parts are keyed by their address, with or without the label of their field', () => {
  const labelled = getFieldsWithNestedFieldsDictionary(structure);
  expect(labelled['address.location_city']).toMatchObject({
    slug: 'location_city',
    label: 'ADDRESS: LOCATION_CITY',
  });
  expect(getFieldsWithNestedFieldsDictionary(structure, false)['address.location_city']?.label).toBe(
    'LOCATION_CITY',
  );
  expect(labelled).not.toHaveProperty('followed_by');
  // The dictionary's keys and the list's slugs must agree in order as well: each field, then its
  // parts.
  expect(getAllParseFields(structure).map(({ slug }) => slug)).toEqual(Object.keys(labelled));
});

/**
 * The field is kept out of the shared structure, whose lists are compared in full above. Its
 * choice translates the stored '3' into 'Ms.'.
 */
const name = makeField('name', FieldType.fullnamefield, { choices: [{ value: '3', label: 'Ms.' }] });

// The records hold a part in the forms a value can take here: an object, null, a list of objects,
// an empty list and a list of lists.
test.each([
  { slug: 'title', record: { title: 'A' }, value: 'A' },
  { slug: 'address.location_city', record: { address: { location_city: 'Graz' } }, value: 'Graz' },
  { slug: 'address.location_city', record: { address: null }, value: undefined },
  { slug: 'looked.from_date', record: { looked: [{ from_date: 1 }] }, value: 1 },
  { slug: 'looked.from_date', record: { looked: [] }, value: undefined },
  // One list per linked record, of which the first has no date.
  { slug: 'looked.from_date', record: { looked: [[], [{ from_date: 'May' }]] }, value: 'May' },
  { slug: 'name.title', record: { name: { title: '3' } }, value: 'Ms.' },
])('the value of $slug in $record', ({ slug, record, value }) => {
  expect(getFieldValue(slug, [...structure, name], record)).toBe(value);
});

// Lookup and count fields depend on their params, the other types on the type alone. 'a type of
// tomorrow' is not in FieldType, hence the cast below, and is refused.
test.each([
  { type: 'lookupfield', params: {}, available: false },
  { type: 'lookupfield', params: { valid: true }, available: true },
  { type: 'countfield', params: { target_application: 'a' }, available: true },
  { type: 'filefield', params: {}, available: false },
  { type: 'buttonfield', params: {}, available: false },
  { type: 'a type of tomorrow', params: {}, available: false },
  { type: 'view_divider', params: {}, available: true },
])('$type with $params can be grouped by: $available', ({ type, params, available }) => {
  expect(isFieldAvailable(makeField('f', type as FieldType, params), ViewControlType.Group)).toBe(available);
});

// A relative mode such as today makes the result change with the day, an exact date does not.
// is_not_overdue depends on the day even without a value, whereas the plain string 'today' has no
// date_mode and does not count.
test.each([
  { comparison: Comparisons.is, value: { date_mode: DateModes.today }, isOther: true },
  { comparison: Comparisons.is, value: { date_mode: DateModes.exact_date }, isOther: false },
  { comparison: Comparisons.is_not_overdue, value: null, isOther: true },
  { comparison: Comparisons.is, value: 'today', isOther: false },
])('tomorrow, other records match $comparison $value: $isOther', ({ comparison, value, isOther }) => {
  // The condition sits inside a group, so the check has to look below the root.
  const group = {
    is_group: true,
    operator: 'or',
    conditions: [{ field: 'due', comparison, value }],
  } as const;
  // as const makes the conditions readonly, while a group's type asks for a mutable array, hence
  // the copy.
  expect(dependsOnDay({ conditions: [{ ...group, conditions: [...group.conditions] }] })).toBe(isOther);
});
