import { expect, test } from 'vitest';
import { getProfileUrl, parseUsername } from './socialNetworks';

test.each([
  ['ada', 'ada'],
  ['https://www.linkedin.com/in/ada-lovelace/', 'ada-lovelace'],
  ['facebook.com/ada.l?ref=page', 'ada.l'],
  ['See HTTP://Twitter.com/@ada today', '@ada'],
  ['https://example.com/ada', 'https://example.com/ada'],
])('the user name in %s', (text, name) => {
  expect(parseUsername(text)).toBe(name);
});

test.each([
  ['ada', 'https://www.linkedin.com/in/ada'],
  ['https://www.linkedin.com/in/ada/', 'https://www.linkedin.com/in/ada'],
  ['https://example.com/ada', 'https://example.com/ada'],
])('the profile of %s', (name, url) => {
  expect(getProfileUrl('linkedin', name)).toBe(url);
});
