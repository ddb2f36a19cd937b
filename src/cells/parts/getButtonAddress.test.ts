/*
 * Checks that the URL type decides between the address in the settings and the field's value.
 */
import { expect, test } from 'vitest';
import { getButtonAddress } from './getButtonAddress';

test.each([
  ['static', 'https://help.example/'],
  ['formula', 'https://orders.example/7'],
])('a button with a %s address opens %s', (url_type, address) => {
  const open_url = { url_type, static_url: 'https://help.example/' };
  const params = { button_actions_params: { open_url } };
  expect(getButtonAddress(params, 'https://orders.example/7')).toBe(address);
  // A button whose address is only a blank is disabled.
  const blank = { button_actions_params: { open_url: { url_type, static_url: ' ' } } };
  // Both sources hold a blank here, so each row proves the trimming for its own source.
  expect(getButtonAddress(blank, ' ')).toBe('');
});
