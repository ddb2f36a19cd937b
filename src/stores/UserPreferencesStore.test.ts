/*
 * Checks that a language loaded late becomes the selected one unless an unsaved pick stands, while
 * the saved language follows what was loaded in both cases.
 */
import { expect, test } from 'vitest';
import { UserPreferencesStore } from './UserPreferencesStore';

const languages = ['de', 'en', 'fr'].map((value) => ({ value, label: value }));

test.each([
  { what: 'the language that loads late is no pick', picked: undefined, selected: 'de' },
  { what: 'a pick stays, and leaving returns to what has loaded', picked: 'fr', selected: 'fr' },
])('$what', ({ picked, selected }) => {
  const store = new UserPreferencesStore();
  if (picked) {
    store.setSelectedLanguage(languages.find(({ value }) => value === picked)!);
    // The flag is needed too: without it, loading 'de' would replace 'fr'.
    store.setHasUnsavedPicks(true);
  }
  store.setSelectedInitialLanguage('de', languages);
  expect([store.selectedLanguage.value, store.savedLanguage.value]).toEqual([selected, 'de']);
});
