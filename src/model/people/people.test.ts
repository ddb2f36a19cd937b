/*
 * Checks that a department survives storing and showing in either language, that unnamed members
 * appear by e-mail address, and that only an actual deletion date makes a member inactive. The
 * department test switches the global language of `i18n`.
 */
import { afterEach, expect, test } from 'vitest';
import { i18n } from '@/i18n/i18n';
import { departmentKeys, englishDepartment, shownDepartment } from './departments';
import { getShownName } from './getShownName';
import { checkIsActive } from './memberChecks';

// Returns the promise, so the next test waits for English even when an assertion failed midway.
afterEach(() => i18n.changeLanguage('en'));

test.each(['en', 'de'])(
  'a department that was chosen in "%s" is stored in English, for everybody',
  async (code) => {
    const names = departmentKeys.map((key) => i18n.t(key));
    await i18n.changeLanguage(code);
    const chosen = departmentKeys.map((key) => i18n.t(key));
    // Must run before switching back, because `englishDepartment` looks the name up in the current
    // language.
    const stored = chosen.map(englishDepartment);
    expect(stored.map(shownDepartment)).toEqual(chosen);
    await i18n.changeLanguage('en');
    // Both sides go through `shownDepartment`, so a name stored in a different spelling still
    // compares equal.
    expect(stored.map(shownDepartment)).toEqual(names.map(shownDepartment));
  },
);

test.each([
  [{ first_name: 'Ann', last_name: 'Lee' }, 'Ann Lee'],
  [{ first_name: '', last_name: 'Lee' }, 'Lee'],
  [{ first_name: '', last_name: '' }, 'ann@x.io'], // invited, and not signed in yet
  [undefined, 'ann@x.io'],
])('a member with the name %j is shown as %j', (fullName, shown) => {
  expect(getShownName({ fullName, email: ['ann@x.io'] })).toBe(shown);
});

test.each([
  [undefined, true],
  [{ date: null }, true], // restored
  [{ date: '2026-03-01T10:00:00Z' }, false],
])('a member with the deletion date %j is active: %j', (deleted_date, isActive) => {
  expect(checkIsActive({ deleted_date } as Parameters<typeof checkIsActive>[0])).toBe(isActive);
});
