import { expect, test } from 'vitest';
import { knownLanguage, knownLocale } from './preferences.ts';

test.each([
  { asked: 'de-AT,de;q=0.9,en;q=0.8', language: 'de', locale: 'de-DE' },
  { asked: 'fi-FI, sv;q=0.9, en;q=0.8', language: 'sv', locale: 'sv-SE' },
  { asked: 'zh-CN,zh;q=0.9', language: 'zh-hans', locale: 'en-US' },
  { asked: 'en-GB,en;q=0.9', language: 'en', locale: 'en-GB' },
  { asked: '*', language: 'en', locale: 'en-US' },
  { asked: undefined, language: 'en', locale: 'en-US' },
])('a newcomer whose browser asks for $asked gets $language and $locale', ({ asked, language, locale }) => {
  expect(knownLanguage(asked)).toBe(language);
  expect(knownLocale(asked)).toBe(locale);
});
