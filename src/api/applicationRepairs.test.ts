/*
 * Pins down how stored fields and applications read after repair. Each case passes a small stored
 * object to `item` of `fieldRepairs` or `applicationRepairs` and compares just the part under
 * test. A bad part is dropped, converted or given a default, while what surrounds it survives.
 */
import { expect, test } from 'vitest';
import { applicationRepairs, fieldRepairs } from './applicationRepairs';

// An expected undefined means that the setting is discarded. Null survives for settings that can
// be cleared, such as `placeholder`, but not for `choices`. A list loses its bad entries alone: of
// the three choices, null and the one without a value go.
test.each([
  // The size of a bar.
  ['display_format', 3, 3],
  ['display_format', 'toString', undefined],
  ['placeholder', null, null],
  ['prefix', 2027, '2027'],
  ['default_country', 49, undefined],
  ['choices', null, undefined],
  ['choices', [null, { value: 'a', label: 'A' }, { label: 'B' }], [{ value: 'a', label: 'A' }]],
  ['choices', [{ value: 'a', label: 2027 }], [{ value: 'a', label: '2027' }]],
  ['separator', 'yes', undefined],
  ['leading_zeros', '2', 2],
  // As a number, it would be rounded.
  ['max_value', '12345678901234567.89', '12345678901234567.89'],
  ['field_filter', null, null],
  ['field_filter', { fields: [{ field: 'role' }] }, { operator: 'and', fields: [] }],
])('the setting %s: %j is read as %j', (name, stored, read) => {
  const field = { slug: 'a', label: 'A', field_type: 'textfield', params: { [name]: stored } };
  expect(fieldRepairs.item(field)?.params[name]).toEqual(read);
});

test('a field whose label is a number keeps it', () => {
  expect(fieldRepairs.item({ slug: 'a', label: 2027, field_type: 'textfield' })?.label).toBe('2027');
});

test('entries of a table that grant nothing to anybody are left out', () => {
  const permissions = { level: 'advanced', members: [null, { entity: 'm1', access: 'editor' }], teams: null };
  expect(applicationRepairs.item({ id: 'a1', permissions })?.permissions).toEqual({
    level: 'advanced',
    members: [{ entity: 'm1', access: 'editor' }],
    teams: [],
    owners: [],
  });
});

// The text 'none' is not a list, so that row is dropped, while null becomes '' and the other row
// keeps both its cells.
test('an empty place in a layout has an empty slug', () => {
  const layout = { mode: 'fifty_fifty', fifty_fifty: { rows: [['a', null], 'none'] } };
  const { structure_layout: read } = applicationRepairs.item({ id: 'a1', structure_layout: layout })!;
  expect(read.fifty_fifty.rows).toEqual([['a', '']]);
});

// A group without a list of conditions is unusable: nested, it is dropped from its parent; as the
// outermost group, it reads as undefined.
test.each([
  [{ conditions: [{ is_group: true, conditions: null }, null] }, { operator: 'and', conditions: [] }],
  [{ conditions: null }, undefined],
  [null, null],
])('the conditions %j of a section are read as %j', (stored, read) => {
  const sections = [{ slug: 'section__1', visibility_conditions: stored }];
  const layout = { mode: 'fifty_fifty', fifty_fifty: { rows: [], sections } };
  const item = applicationRepairs.item({ id: 'a1', structure_layout: layout })!;
  expect(item.structure_layout.fifty_fifty.sections).toEqual([
    { ...sections[0], visibility_conditions: read },
  ]);
});
