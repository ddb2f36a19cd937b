/*
 * Follows a field from its creation to its place in the forms: a free label, parameters merged
 * from the type's standards and the form's input, a default value that fits these parameters, and
 * a row in the layouts. Most cases are tables that call one function with plain data. The default
 * value cases share one list of two choices, so a typed value of `c` stands for a choice that no
 * longer exists.
 */
import { expect, test } from 'vitest';
import { defaultApplication } from '../solutions/ApplicationModel';
import { getStructureLayout } from './applicationWithNewField';
import { FieldType } from './FieldType';
import {
  generateAppField,
  generateAppFieldLabel,
  generateSlug,
  getDefaultValue,
  migrateAppField,
} from './newField';

// A number is taken only if digits, with at most one space before them, are all that follows the
// base label. Thus `Text1` takes 1, and so does `Text 1 ` because labels are trimmed, but `Text
// 1` and `Text 1 b` take nothing. Counting starts at 1, so a used 0 doesn't matter. The base is
// compared as plain text, which keeps the characters in `Cost ($)` from acting as a pattern.
test.each([
  { taken: ['Text', 'Text 2'], base: 'Text', label: 'Text 1' },
  { taken: ['Text', 'Text 1', 'Text 2'], base: 'Text', label: 'Text 3' },
  { taken: ['Text 1'], base: 'Text', label: 'Text' },
  { taken: ['Text', 'Text 0'], base: 'Text', label: 'Text 1' },
  { taken: ['Text', 'Text1'], base: 'Text', label: 'Text 2' },
  { taken: ['Text', 'Text 1 '], base: 'Text', label: 'Text 2' },
  { taken: ['Text', 'Text  1', 'Text 1 b'], base: 'Text', label: 'Text 1' },
  { taken: ['Cost ($)'], base: 'Cost ($)', label: 'Cost ($) 1' },
])('the label after $taken is $label', ({ taken, base, label }) => {
  const fields = taken.map((text) => ({ label: text }));
  expect(generateAppFieldLabel(base, fields)).toBe(label);
  // Autonumber fields keep the base label even when it is taken.
  expect(generateAppFieldLabel(base, fields, FieldType.autonumberfield)).toBe(base);
});

// Here gaps stay open: after `Name Copy 4` comes 5, although 1 to 3 are free. A bare `Name Copy`
// has no digits and counts as 0, which gives 1.
test('a duplicate is numbered after the highest copy', () => {
  const fields = [{ label: 'Name Copy' }, { label: 'Name Copy 4' }];
  expect(generateAppFieldLabel('Name Copy', fields, FieldType.textfield, true)).toBe('Name Copy 5');
  expect(generateAppFieldLabel('Name Copy', fields.slice(0, 1), FieldType.textfield, true)).toBe(
    'Name Copy 1',
  );
});

const emptyEnd = { date: null, include_time: false };

test.each([
  { name: FieldType.emailfield, form: { default_value: '' }, params: { default_value: [] } },
  { name: FieldType.emailfield, form: { default_value: 'a@b.c' }, params: { default_value: ['a@b.c'] } },
  {
    name: FieldType.daterangefield,
    form: {},
    params: { default_value: { from_date: emptyEnd, to_date: emptyEnd } },
  },
  { name: FieldType.textfield, form: { max_length: '25' }, params: { max_length: 25 } },
  { name: FieldType.textfield, form: { max_length: '' }, params: {} },
])('a new $name from $form', ({ name, form, params }) => {
  // The standard length of 9 turns up in no expectation: the length comes from the form alone, and
  // the key is dropped when the form leaves it out or blank. Other standards, such as `required`,
  // stay unless the form overrides them.
  const field = generateAppField({ name, icon: 'icon' }, 'Label', { max_length: 9, required: true }, form);
  expect(field).toMatchObject({ label: 'Label', field_type: name, icon: 'icon', is_new: true });
  expect(field.params).toEqual({ required: true, ...params });
  expect(generateSlug()).toMatch(/^s[0-9a-f]{9}$/);
});

const choices = [
  { label: 'Open', value: 'a', value_color: '#111111' },
  { label: 'Done', value: 'b', value_color: '#222222' },
];
/**
 * The label comes from the translations, so a new wording there has to be repeated here.
 */
const noStatus = { label: 'No Default Status', value: '', updated_on: null };

// The limits of a slider come back as strings, as the form keeps its numbers. An empty slider
// value has to be let through before the comparison, since `Number('')` is 0 and would be raised
// to the minimum of 10. A status is replaced by the whole current choice with the same value, so
// `Old label` becomes `Open`.
test.each([
  { type: FieldType.emailfield, typed: ['a@b.c', ''], saved: ['a@b.c'] },
  { type: FieldType.linkfield, typed: [''], saved: [] }, // a required field would count "" as filled in
  { type: FieldType.numberfield, typed: '12.', saved: '12' },
  {
    type: FieldType.emailfield,
    typed: ['a@b.c', 'd@b.c'],
    params: { entries_allowed: 'single' as const },
    saved: ['a@b.c'],
  },
  { type: FieldType.emailfield, typed: ['a@b.c', 'd@b.c'], saved: ['a@b.c', 'd@b.c'] },
  { type: FieldType.numbersliderfield, typed: '90', params: { min_value: 0, max_value: 50 }, saved: '50' },
  { type: FieldType.numbersliderfield, typed: '-5', params: { min_value: 0, max_value: 50 }, saved: '0' },
  { type: FieldType.numbersliderfield, typed: '', params: { min_value: 10 }, saved: '' },
  { type: FieldType.ratingfield, typed: 8, saved: 5 },
  { type: FieldType.ratingfield, typed: '', saved: '' },
  { type: FieldType.statusfield, typed: { label: 'Old label', value: 'a' }, saved: choices[0] },
  { type: FieldType.statusfield, typed: { label: 'Deleted', value: 'c' }, saved: noStatus },
  { type: FieldType.singleselectfield, typed: 'c', saved: '' },
  { type: FieldType.multipleselectfield, typed: ['c', 'a'], saved: ['a'] },
  { type: FieldType.multipleselectfield, typed: ['c'], saved: [] },
  { type: FieldType.tagsfield, typed: ['c', 'a'], saved: ['a'] },
])('the default value $typed of a $type fits its settings', ({ type, typed, params, saved }) => {
  // The case's own parameters are spread last, so they win over the shared choices and scale,
  // which types that don't use them ignore.
  expect(getDefaultValue(type, { default_value: typed, choices, scale: 5, ...params })).toEqual(saved);
});

test('a stored field without a default value gets none when another setting changes', () => {
  const config = { name: FieldType.daterangefield, icon: 'icon' };
  // Without the null check in `migrateAppField`, the date range would get an object with two empty
  // ends, as a new field does.
  const field = migrateAppField('Label', 'slug', undefined, config, { default_value: null, required: true });
  expect(field.params).toEqual({ default_value: null, required: true });
});

test('a new field stands once in the forms, also when a push has placed it before', () => {
  const layout = defaultApplication.structure_layout;
  const application = {
    ...defaultApplication,
    structure_layout: {
      ...layout,
      fifty_fifty: {
        rows: [
          ['a', 'b'],
          ['c', ''],
        ],
        sections: [],
      },
      single_column: { rows: ['a', 'b', 'c'], sections: [] },
    },
  };
  // Joining the rows turns each pair into `left,right`, so `new,` is a row whose right half is
  // empty.
  const rowsWith = (slug: string, origin?: string) => {
    const field = { slug, label: '', field_type: FieldType.textfield, params: {} };
    const { fifty_fifty, single_column } = getStructureLayout(application, field, origin);
    return [fifty_fifty.rows.join(' '), single_column.rows.join(' ')];
  };
  expect(rowsWith('new')).toEqual(['a,b c, new,', 'a b c new']);
  // With an origin, the new field gets a row of its own directly after the origin's row; it
  // doesn't fill the empty half beside `c`.
  expect(rowsWith('new', 'b')).toEqual(['a,b new, c,', 'a b new c']);
  expect(rowsWith('b')).toEqual(['a,b c,', 'a b c']);
});
