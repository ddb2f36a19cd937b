/*
 * Checks how stored values are matched with a field's own choices: `withKnownChoices` drops those
 * that the field lacks, and `findChoiceOrder` gives the rank of one that it has.
 */
import { expect, test } from 'vitest';
import type { ChoiceModel } from '@/model/fields/ChoiceModel';
import { FieldType } from '@/model/fields/FieldType';
import { findChoiceOrder, withKnownChoices } from './choices';

const choices = [{ value: 'low', label: 'Low' }];
const { lookupfield, singleselectfield, multipleselectfield, textfield } = FieldType;

// The text field has choices in its settings too, yet it keeps "gone", because its type is not in
// `typesWithChoices`.
test.each([
  { type: singleselectfield, value: 'low', kept: 'low' },
  { type: singleselectfield, value: 'gone', kept: null },
  { type: multipleselectfield, value: ['gone', 'low'], kept: ['low'] },
  { type: singleselectfield, value: null, kept: null },
  { type: textfield, value: 'gone', kept: 'gone' },
])('a condition on a $type or a lookup of it keeps of $value: $kept', ({ type, value, kept }) => {
  const field = { slug: 'level', label: 'Level', field_type: type, params: { choices } };
  // The lookup's own settings hold no choices, so they have to come from its target field.
  const lookup = { ...field, field_type: lookupfield, params: { target_field_structure: field } };
  for (const each of [field, lookup]) expect(withKnownChoices({ value }, each)).toEqual({ value: kept });
});

// One unusable order discards all of them: undefined becomes NaN, and 1, 2, 2 has two distinct
// values for three choices, so the places in the list count instead.
test.each([
  { stored: [5, 2, 9], orders: [5, 2, 9] },
  { stored: ['9', '10', '11'], orders: [9, 10, 11] },
  // Each needs its own, by which its group is collapsed.
  { stored: [undefined, null, 4], orders: [0, 1, 2] },
  { stored: [1, 2, 2], orders: [0, 1, 2] },
])('choices that are stored with the orders $stored have $orders', ({ stored, orders }) => {
  const numbered = stored.map((value_order, index) => ({ value: index, label: '', value_order }));
  const params = { choices: numbered as unknown as ChoiceModel[] };
  const field = { slug: 'level', label: 'Level', field_type: singleselectfield, params };
  // Their values are numbers in the field, and texts in the records.
  expect(['0', '1', '2'].map((value) => findChoiceOrder(field, value))).toEqual(orders);
});
