import { expect, test } from 'vitest';
import { FieldType } from '@/model/fields/FieldType';
import { withKnownChoices } from './choices';

const choices = [{ value: 'low', label: 'Low' }];
const { lookupfield, singleselectfield, multipleselectfield, textfield } = FieldType;

test.each([
  { type: singleselectfield, value: 'low', kept: 'low' },
  { type: singleselectfield, value: 'gone', kept: null },
  { type: multipleselectfield, value: ['gone', 'low'], kept: ['low'] },
  { type: singleselectfield, value: null, kept: null },
  { type: textfield, value: 'gone', kept: 'gone' },
])('a condition on a $type or a lookup of it keeps of $value: $kept', ({ type, value, kept }) => {
  const field = { slug: 'level', label: 'Level', field_type: type, params: { choices } };
  const lookup = { ...field, field_type: lookupfield, params: { target_field_structure: field } };
  for (const each of [field, lookup]) expect(withKnownChoices({ value }, each)).toEqual({ value: kept });
});
