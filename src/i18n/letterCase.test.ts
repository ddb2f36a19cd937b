/*
 * Checks the two helpers of letterCase against the shared i18n object, whose language each case
 * switches before it calls them. One English, one German and one French case cover both branches
 * of each helper.
 */
import { afterEach, expect, test } from 'vitest';
import { i18n } from './i18n';
import { nounInSentence, titleCase } from './letterCase';

// The language outlives a test, so it is set back to English.
afterEach(() => i18n.changeLanguage('en'));

test.each([
  { language: 'en', title: 'Add email address', shown: 'Add Email Address', noun: 'File', inside: 'file' },
  {
    language: 'de',
    title: 'E-Mail-Adresse hinzufügen',
    shown: 'E-Mail-Adresse hinzufügen',
    noun: 'Datei',
    inside: 'Datei',
  },
  { language: 'fr', title: 'Ajouter un lien', shown: 'Ajouter un lien', noun: 'Fichier', inside: 'fichier' },
])('titles and nouns in "$language"', async ({ language, title, shown, noun, inside }) => {
  await i18n.changeLanguage(language);
  expect(titleCase(title)).toBe(shown);
  expect(nounInSentence(noun)).toBe(inside);
});
