/*
 * Runs the helpers for titles, questions and labels in five languages, switching the shared i18n
 * object before each case.
 */
import { afterEach, expect, test } from 'vitest';
import { i18n } from './i18n';
import { asLabel, asQuestion, titleCase } from './writing';

afterEach(() => i18n.changeLanguage('en'));

// "$&" in the name shows that it is inserted literally: as a plain replacement string it would
// become "*". In English the letter after a hyphen stays small.
test.each([
  { language: 'en', title: 'Add Email-address', question: 'CRM $&?', label: 'Size:' },
  { language: 'de', title: 'Add email-address', question: 'CRM $&?', label: 'Size:' },
  { language: 'fr', title: 'Add email-address', question: 'CRM $&\u00A0?', label: 'Size\u00A0:' },
  { language: 'es', title: 'Add email-address', question: '¿CRM $&?', label: 'Size:' },
  { language: 'zh-hans', title: 'Add email-address', question: 'CRM $&？', label: 'Size：' },
])('titles, questions and labels in "$language"', async ({ language, title, question, label }) => {
  await i18n.changeLanguage(language);
  expect(titleCase('Add email-address')).toBe(title);
  expect(asQuestion('CRM $&')).toBe(question);
  expect(asLabel('Size')).toBe(label);
});
