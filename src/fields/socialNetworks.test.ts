/*
 * Checks how a typed user name or profile URL is turned into the address it leads to and into the
 * short text shown for it, and which networks a field offers.
 */
import { expect, test } from 'vitest';
import {
  getOfferedNetworks,
  getProfileUrl,
  parseUsername,
  shortenProfileUrl,
  socialNetworks,
} from './socialNetworks';

// The "@" stays in the name here, as `getProfileUrl` takes it off. A host that is none of the four
// networks leaves the text whole.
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
  { name: 'ada', url: 'https://www.linkedin.com/in/ada', shown: 'ada' },
  { name: '@ada', url: 'https://www.linkedin.com/in/ada' },
  { name: 'https://linkedin.com/in/ada/', url: 'https://linkedin.com/in/ada/', shown: 'ada' },
  { name: 'https://example.com/ada', url: 'https://example.com/ada' },
  { name: 'x.com/ada', url: 'https://x.com/ada' },
  // Their user name alone would lead to somebody else.
  { name: 'linkedin.com/in/jos%C3%A9-garc%C3%ADa', url: 'https://linkedin.com/in/jos%C3%A9-garc%C3%ADa' },
  {
    name: 'linkedin.com/in/ada?utm_source=share',
    url: 'https://linkedin.com/in/ada?utm_source=share',
    shown: 'ada',
  },
  // Their query tells who it is.
  { name: 'https://linkedin.com/profile/view?id=5', url: 'https://linkedin.com/profile/view?id=5' },
  { name: 'https://facebook.com/story.php?id=5', url: 'https://facebook.com/story.php?id=5' },
  { name: 'https://example.com/profile?id=5', url: 'https://example.com/profile?id=5' },
  { name: 'linkedin.com/company/acme', url: 'https://linkedin.com/company/acme' },
])('the profile of $name', ({ name, url, shown = name }) => {
  expect(getProfileUrl('linkedin', name)).toBe(url);
  // Shortening must not change where the text leads. In "linkedin.com/company/acme", the name
  // found is "company", whose URL would end in "/in/company", so the typed text stays.
  expect(shortenProfileUrl('linkedin', name)).toBe(shown);
});

test('a field that another client has stored without networks offers all of them', () => {
  expect(getOfferedNetworks({})).toEqual(socialNetworks);
  // An empty list means that all networks were switched off, unlike a missing one.
  expect(getOfferedNetworks({ choices: [] })).toEqual([]);
});
