/*
 * Checks which keys of groups count as the same, given the field types of their levels.
 */
import { expect, test } from 'vitest';
import type { FieldModel } from '@/model/fields/FieldModel';
import type { FieldType } from '@/model/fields/FieldType';
import { toComparableKey } from './toComparableKey';

const field = (type: FieldType): FieldModel => ({ slug: type, label: '', field_type: type, params: {} });

// Zeros are dropped only behind a decimal point, and only in number levels: "12.00" becomes "12",
// while "120" and "Version 1.10" stay. The last row has two titles for one level, so its key is
// lower-cased without being split.
test.each<{ types: FieldType[]; keys: string[]; isSame: boolean }>([
  { types: ['numberfield'], keys: ['1,012.50', '1,012.5'], isSame: true },
  { types: ['numberfield'], keys: ['12.00', '12'], isSame: true },
  { types: ['numberfield'], keys: ['120', '12'], isSame: false },
  { types: ['numberfield'], keys: ['12.05', '12.5'], isSame: false },
  { types: ['currencyfield', 'textfield'], keys: ['€12.50|Done', '€12.5|done'], isSame: true },
  { types: ['percentfield'], keys: ['12.50 %', '12.5 %'], isSame: true },
  { types: ['textfield'], keys: ['Version 1.10', 'Version 1.1'], isSame: false },
  { types: ['textfield'], keys: ['A|1.10', 'A|1.1'], isSame: false },
])('groups $keys of $types are the same: $isSame', ({ types, keys, isSame }) => {
  const [first, second] = keys.map((key) => toComparableKey(key, types.map(field)));
  expect(first === second).toBe(isSame);
});
