/*
 * Checks which order and colour a new choice gets, and how a choice is merged into a select field
 * whose list has grown since the choice was generated.
 */
import { expect, test } from 'vitest';
import { horizontalPickerColors } from '../colors/horizontalPickerColors';
import { FieldType } from './FieldType';
import { generateChoice, updatedSelectField } from './newChoice';

const choicesWith = (...orders: (number | undefined)[]) =>
  orders.map((value_order, index) => ({ label: `${index}`, value: `${index}`, value_order }));

// A missing order counts as 0, so 3, 7 and undefined give 7 + 1 = 8. The colour goes by the number
// of choices, not by their orders.
test.each([
  { orders: [], order: 1, color: 0 },
  { orders: [3, 7, undefined], order: 8, color: 3 },
  { orders: Array.from({ length: 20 }, (_, index) => index + 1), order: 21, color: 0 }, // the colours repeat
])('the choice after $orders.length others', ({ orders, order, color }) => {
  const choice = generateChoice(choicesWith(...orders));
  expect([choice.value_order, choice.value_color]).toEqual([order, horizontalPickerColors[color]]);
});

test('choices that two members add at the same time have an order of their own, also when they are sent again', () => {
  const choices = choicesWith(1, 2);
  // All three are generated from the same two choices, so each starts with order 3.
  const [mine, theirs, last] = ['mine', 'theirs', 'last'].map((value) => ({
    ...generateChoice(choices),
    value,
  }));
  const field = { slug: 's', label: 'State', field_type: FieldType.singleselectfield, params: { choices } };
  // The second `mine` keeps its 4 because its value is already held; as a new choice it would get
  // 6.
  const saved = [theirs!, mine!, last!, mine!].reduce(updatedSelectField, field);
  expect(saved.params.choices?.map(({ value, value_order }) => [value, value_order])).toEqual([
    ['0', 1],
    ['1', 2],
    ['theirs', 3],
    ['mine', 4],
    ['last', 5],
  ]);
});
