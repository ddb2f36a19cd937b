import { expect, test } from 'vitest';
import type { FieldModel } from '@/model/fields/FieldModel';
import { getTileComparison } from './tileComparison';

test.each([
  { type: 'statusfield', stored: 'is', used: 'is_any_of' },
  { type: 'statusfield', stored: 'is_equal_to', used: 'is_any_of' }, // has no effect on a status
  { type: 'statusfield', stored: 'has_none_of', used: 'is_none_of' },
  { type: 'userfield', stored: 'is_not', used: 'has_none_of' },
  { type: 'userfield', stored: 'is_exactly', used: 'is_exactly' },
  { type: 'yesnofield', stored: 'is_any_of', used: 'is' },
  { type: 'yesnofield', stored: 'is_not', used: 'is' }, // with the other answer
])('a tile of a $type with "$stored" uses "$used"', ({ type, stored, used }) => {
  expect(getTileComparison(stored, { field_type: type } as FieldModel)).toBe(used);
});
