import { expect, test } from 'vitest';
import { toButtonAddress } from './openButtonAddress';

test.each([
  ['https://example.com/a', 'https://example.com/a'],
  [' HTTP://example.com', 'HTTP://example.com'],
  ['example.com', 'http://example.com'],
  // Other schemes that merely contain a web address.
  ['javascript:alert("http://example.com")', 'http://javascript:alert("http://example.com")'],
  [
    'intent://scan/#Intent;S.url=https://example.com',
    'http://intent://scan/#Intent;S.url=https://example.com',
  ],
])('%s opens as %s', (text, address) => {
  expect(toButtonAddress(text)).toBe(address);
});
