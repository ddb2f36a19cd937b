import { expect, test } from 'vitest';
import { horizontalPickerColors } from '../colors/horizontalPickerColors';
import { generateChoice } from './newChoice';

const choicesWith = (...orders: (number | undefined)[]) =>
  orders.map((value_order, index) => ({ label: `${index}`, value: `${index}`, value_order }));

test.each([
  { orders: [], order: 1, color: 0 },
  { orders: [3, 7, undefined], order: 8, color: 3 },
  { orders: Array.from({ length: 20 }, (_, index) => index + 1), order: 21, color: 0 }, // the colours repeat
])('the choice after $orders.length others', ({ orders, order, color }) => {
  const choice = generateChoice(choicesWith(...orders));
  expect([choice.value_order, choice.value_color]).toEqual([order, horizontalPickerColors[color]]);
});
