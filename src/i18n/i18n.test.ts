/*
 * Checks the texts that `i18n` returns for keys and values, how it changes language, and whether
 * the English table is complete. The tests share the one `i18n` instance, so the language is set
 * back after each of them.
 */
import { afterEach, describe, expect, test } from 'vitest';
import { en } from './en';
import { i18n } from './i18n';
import type { TextTable } from './tables';

// The promise is returned so that the next test waits until English applies.
afterEach(() => i18n.changeLanguage('en'));

// A count of 1 takes the singular, 0 and 2 the plural. Inserted values stay as they are, even if
// they look like a placeholder, a reference or a replacement pattern. A value given as undefined
// becomes empty, whereas without values the placeholder remains. A key without a text, or one that
// names a group, comes back itself.
test.each<[string, Record<string, unknown> | undefined, string]>([
  ['home.member', { count: 1 }, '1 member'],
  ['home.member', { count: 0 }, '0 members'],
  ['home.member', { count: 2 }, '2 members'],
  ['dashboard.widgets.comparison.for-prior-days', { count: 1 }, 'For prior 1 day'],
  ['dashboard.widgets.comparison.for-prior-days', { count: 7 }, 'For prior 7 days'],
  ['record-edit.watchers.description', { count: 1 }, 'is looking at this'],
  ['record-edit.watchers.description', { count: 2 }, 'are looking at this'],
  ['comments.replies', { count: 1 }, '1 reply'],
  ['alert.delete-section.cancel-button', undefined, 'No, cancel'],
  ['alert.delete-section.title', undefined, 'Are you sure?'],
  ['validation-errors.required-field', { $fieldName: 'Name' }, 'Name is required'],
  ['validation-errors.required-field', { $fieldName: '{{ count }}', count: 1 }, '{{ count }} is required'],
  ['validation-errors.required-field', { $fieldName: '$t(common.yes)' }, '$t(common.yes) is required'],
  ['validation-errors.required-field', { $fieldName: '$& <b>' }, '$& <b> is required'],
  ['validation-errors.required-field', { $fieldName: undefined }, ' is required'],
  ['validation-errors.required-field', undefined, '{{ $fieldName }} is required'],
  ['validation-errors.default-min-max-length', { $maxLength: 9 }, 'Value must be between 1 and 9 '],
  ['response-errors.unheard-of', undefined, 'response-errors.unheard-of'],
  ['common', undefined, 'common'],
  ['', undefined, ''],
])('%s with %o', (key, values, text) => {
  expect(i18n.t(key, values)).toBe(text);
});

test('a region has the texts of its language', async () => {
  await i18n.changeLanguage('de-AT');
  expect(i18n.t('common.save')).toBe('Speichern');
});

test('a language without a table shows English and keeps its code', async () => {
  await i18n.changeLanguage('ko');
  expect(i18n.language).toBe('ko');
  expect(i18n.t('common.save')).toBe('Save');
});

test('of two languages chosen in quick succession the last one applies, however long each takes to load', async () => {
  // If German still has to load, the second call changes `wanted` meanwhile and the first gives up
  // after its wait. If an earlier test has loaded it, German applies at once and English then
  // replaces it.
  await Promise.all([i18n.changeLanguage('de'), i18n.changeLanguage('en')]);
  expect([i18n.language, i18n.t('common.save')]).toEqual(['en', 'Save']);
});

test('a list of texts is returned as a list', () => {
  expect(i18n.t('field-types.percent-complete.settings.color-types', { returnObjects: true })).toHaveLength(
    2,
  );
});

describe('the English table', () => {
  const leaves = new Map<string, unknown>();
  // Walks the nested groups and joins their names with dots, as in "common.save". A list counts as
  // one leaf, like a text.
  (function collect(node: TextTable, path: string) {
    for (const [segment, child] of Object.entries(node)) {
      if (typeof child === 'string' || Array.isArray(child)) leaves.set(path + segment, child);
      else collect(child as TextTable, `${path}${segment}.`);
    }
  })(en, '');

  test('has a singular for every plural, and a text for every reference', () => {
    const keys = [...leaves.keys()];
    // Takes what stands between the parentheses as the key: "$t(common.yes)" gives "common.yes".
    const references = [...leaves.values()].flatMap((text) =>
      [...String(text).matchAll(/\$t\((.+?)\)/g)].map((match) => match[1]!),
    );
    // "_plural" has seven characters, so cutting them off leaves the key of the singular.
    const singulars = keys.filter((key) => key.endsWith('_plural')).map((key) => key.slice(0, -7));
    // Comparing with an empty list makes a failure name the missing keys. A reference to a group
    // would be among them, as only leaves are collected.
    expect([...singulars, ...references].filter((key) => !leaves.has(key))).toEqual([]);
  });
});
