/*
 * Runs numbersIn on values as records hold them for several field types and compares the exact
 * list, so order, kept zeros and left-out entries all count.
 */
import { expect, test } from 'vitest';
import type { Field } from '../data/types.ts';
import { numbersIn } from './numbersIn.ts';

const field = (field_type: string, params = {}): Field => ({ slug: 'f', label: '', field_type, params });
/**
 * numbersIn goes on to the nested target for a lookup but stops at a rollup, so a rollup of
 * ratings keeps its 12 above the scale of 5, and its 0.
 */
const from = (type: string, target: Field) => field(type, { target_field_structure: target });
const rating = field('ratingfield', { scale: 5 });

test.each([
  // One that was taken back, and one from before the scale was changed from 10 to 5.
  { type: rating, values: [5, 0, null, 4, 10], numbers: [5, 4, 5] },
  { type: from('lookupfield', rating), values: [[[5], [0]], [[10]], []], numbers: [5, 5] },
  { type: from('rollupfield', rating), values: [12, 0], numbers: [12, 0] },
  { type: field('numberfield'), values: ['12.50', '', 0, 'odd', undefined], numbers: [12.5, 0] },
  { type: field('timetrackingfield'), values: [{ total_duration: 60 }, null], numbers: [60] },
])('$type.field_type $values has the numbers $numbers', ({ type, values, numbers }) => {
  expect(numbersIn(values, type)).toEqual(numbers);
});
