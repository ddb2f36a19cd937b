import { expect, test } from 'vitest';
import { knownLanguage } from './preferences.ts';

test.each([
  { asked: 'de-AT,de;q=0.9,en;q=0.8', language: 'de' },
  { asked: 'fi-FI, sv;q=0.9, en;q=0.8', language: 'sv' },
  { asked: 'zh-CN,zh;q=0.9', language: 'zh-hans' },
  { asked: '*', language: 'en' },
  { asked: undefined, language: 'en' },
])('a newcomer whose browser asks for $asked gets $language', ({ asked, language }) => {
  expect(knownLanguage(asked)).toBe(language);
});
