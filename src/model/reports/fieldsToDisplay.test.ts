/*
 * Checks how the list of fields that can still be added follows from the visible ones, and how it
 * changes when a field or part is added or removed. The cases share one structure and compare
 * lists as short strings made by `draw`. The last tests cover the place of the record title.
 */
import { expect, test } from 'vitest';
import type { FieldModel, FieldParamsModel } from '../fields/FieldModel';
import { FieldType } from '../fields/FieldType';
import {
  filterStructure,
  performAddField,
  performRemoveField,
  reorderFields,
  selectedFieldItem,
  showField,
} from './fieldsToDisplay';

/**
 * The label is the slug in capitals, so a result shows which of the two was used.
 */
const field = (slug: string, type: FieldType, params: FieldParamsModel = {}): FieldModel => ({
  slug,
  label: slug.toUpperCase(),
  field_type: type,
  params,
});
const parts = (...slugs: string[]) => slugs.map((slug) => field(slug, FieldType.textnested));

/**
 * `secret` is hidden and `gone` has the label of a system field, so neither may appear in an
 * expected list. Nor may `location_latitude` or `middle`, which are not parts to display.
 */
const structure = [
  field('title', FieldType.recordtitlefield),
  // Its slug contains that of the address, but it has no part of it.
  field('home', FieldType.addressfield, { nested: parts('city', 'zip', 'location_latitude') }),
  field('home_2', FieldType.addressfield, { nested: parts('city') }),
  field('name', FieldType.fullnamefield, { nested: parts('first', 'middle'), display_fields: ['first'] }),
  field('count', FieldType.numberfield),
  field('secret', FieldType.numberfield, { hidden: true }),
  { ...field('gone', FieldType.datefield), label: 'Deleted Date' },
];

/** "home(city zip) count" means a field with the parts that can still be added, and a field without parts. */
const draw = (fields: FieldModel[]) =>
  fields
    .map(({ slug, params }) =>
      params.nested ? `${slug}(${params.nested.map((part) => part.slug).join(' ')})` : slug,
    )
    .join(' ');

// A compound field goes only when it is shown itself and has no parts left. In the second row
// `home_2` stays as `home_2()`, because only its part is visible; in the last row `name` and its
// one displayed part are both visible, so it goes.
test.each([
  { visible: ['title'], available: 'home(city zip) home_2(city) name(first) count' },
  { visible: ['title', 'home_2.city', 'count'], available: 'home(city zip) home_2() name(first)' },
  { visible: ['home', 'home.city'], available: 'title home(zip) home_2(city) name(first) count' },
  { visible: ['name', 'name.first', 'title'], available: 'home(city zip) home_2(city) count' },
])('with $visible shown, the others can be added', ({ visible, available }) => {
  expect(draw(filterStructure(structure, visible))).toBe(available);
});

test('adding and removing fields and parts', () => {
  // `home` is visible but keeps both parts, as neither is shown yet.
  const available = filterStructure(structure, ['title', 'name.first', 'home']);
  expect(draw(available)).toBe('home(city zip) home_2(city) name() count');
  expect(draw(performAddField(available, 'count'))).toBe('home(city zip) home_2(city) name()');
  // Nothing changes: a compound field stays available for its parts.
  expect(draw(performAddField(available, 'home_2'))).toBe('home(city zip) home_2(city) name() count');
  expect(draw(performAddField(available, 'home.zip'))).toBe('home(city) home_2(city) name() count');

  // The field moves to the end and regains its part.
  expect(draw(performRemoveField(available, structure, 'name.first'))).toBe(
    'home(city zip) home_2(city) count name(first)',
  );
  // Without an entry in the available list, the field comes from the structure, with the removed
  // part only.
  expect(draw(performRemoveField([], structure, 'home.zip'))).toBe('home(zip)');
  // An existing entry keeps its remaining parts and moves to the end.
  expect(draw(performRemoveField(available, structure, 'home'))).toBe(
    'home_2(city) name() count home(city zip)',
  );
  // The empty brackets come from the empty list of parts that a field taken from the structure is
  // given.
  expect(draw(performRemoveField([], structure, 'count'))).toBe('count()');
});

test('a name that does not say which parts it shows has the first and the last name', () => {
  // There is no `display_fields` here, so the default applies and `title` is left out.
  const name = field('name', FieldType.fullnamefield, { nested: parts('title', 'first_name', 'last_name') });
  expect(draw(filterStructure([name], []))).toBe('name(first_name last_name)');
});

test('a part is named after its field', () => {
  expect(selectedFieldItem(structure, 'home.city')).toMatchObject({ slug: 'home.city', label: 'HOME: CITY' });
  // `count` has no parts, so no address below it exists.
  expect(selectedFieldItem(structure, 'count.city')).toBeUndefined();
});

// The title must be first, or second after `autonumber`. In the fourth row it keeps its place,
// which would give 'a title autonumber' and is refused. In the last row the title is already out
// of place, so the rule no longer blocks a move.
test.each([
  { visible: 'title a b', reordered: 'title b a', result: 'title b a' },
  { visible: 'title a b', reordered: 'a title b', result: undefined },
  { visible: 'title a autonumber', reordered: 'autonumber title a', result: 'autonumber title a' },
  // A search has hidden the title.
  { visible: 'autonumber title a', reordered: 'a autonumber', result: undefined },
  // Stored by another client.
  { visible: 'a title b c', reordered: 'a title c b', result: 'a title c b' },
])('$visible can become $reordered: $result', ({ visible, reordered, result }) => {
  // The optional chaining lets a refused order through as undefined.
  expect(reorderFields(visible.split(' '), reordered.split(' '))?.join(' ')).toBe(result);
});

test('a title that is added comes first, where it would be put back', () => {
  expect(showField(['a', 'b'], 'title')).toEqual(['title', 'a', 'b']);
});
