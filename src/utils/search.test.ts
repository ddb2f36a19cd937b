import { expect, test } from 'vitest';
import { createMatcher } from './search';

test.each([
  ['sitemap ', 'Draft the Sitemap', true],
  ['client’s “BIG”', `Client's "big" survey`, true],
  [`client's`, 'The client’s list', true],
  ['Jörg', 'Jo\u0308rg Maier', true], // as in a file name of a Mac
  ['ガス', 'カ\u3099ス.pdf', true],
  ['2026-2028', 'Budget 2026–2028', true],
  ['２０２６', '2026年度', true],
  ['ガス', 'ｶﾞｽ ABC', true],
  ['finance', 'The ﬁnance plan', true],
  ['ilker', 'İlker', true],
  ['Anna Berg', 'Anna\u00A0Berg', true],
  ['Anna\u202FBerg', 'Anna Berg', true],
  ['one. Two three', 'One.  Two\nthree', true],
  ['\u200BAnna', 'Anna', true],
  [' ', '', true],
  ['map', null, false],
])('"%s" in "%s": %s', (typed, text, isFound) => {
  expect(createMatcher(typed)(text)).toBe(isFound);
});

test('only the beginning counts where a list says so', () => {
  const matches = createMatcher('An ', 'startsWith');
  expect(['Anna', 'Hanna'].filter((name) => matches(name))).toEqual(['Anna']);
});
