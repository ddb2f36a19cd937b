/*
 * Passes whole texts to the handler and collects its calls. An empty list means no call, as for
 * "kg", whereas "3kg" is cut to 3.
 */
import { expect, test } from 'vitest';
import { onChangeWithValidateNumberText } from './onChangeWithValidateNumberText';

test.each([
  ['42', [42]],
  ['-7', [-7]],
  ['3kg', [3]],
  ['-', ['-']],
  ['', ['']],
  ['-abc', []],
  ['kg', []],
  [' ', ['']],
  ['1,234', [1234]],
  ['-1,234,567 ', [-1234567]],
  ['12.7', [12]],
])('typing %j into a number field calls onChange with %j', (text, handedOn) => {
  const values: unknown[] = [];
  onChangeWithValidateNumberText(text, (value) => values.push(value));
  expect(values).toEqual(handedOn);
});
