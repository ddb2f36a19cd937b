/*
 * Checks that the default locale's subtitle shows the raw patterns in English, and 31 December
 * 2026 at 14:30 written out in the other languages.
 */
import { afterAll, expect, test } from 'vitest';
import { i18n } from '@/i18n/i18n';
import { DEFAULT_LOCALE } from '@/model/people/UserPreferencesModel';
import { getLocaleSubtitle } from './localeTexts';

afterAll(() => i18n.changeLanguage('en'));

test.each([
  ['en', '(MM/DD/YYYY • 12h)'],
  ['de', '(12/31/2026 • 2:30 nachm.)'],
  ['ru', '(12/31/2026 • 2:30 ПП)'],
  ['ja', '(12/31/2026 • 午後2:30)'],
])('in "%s", the formats of a region read %s', async (language, text) => {
  // The subtitle takes no language as an argument, so the switch must be finished before it is
  // read.
  await i18n.changeLanguage(language);
  expect(getLocaleSubtitle(DEFAULT_LOCALE)).toBe(text);
});
