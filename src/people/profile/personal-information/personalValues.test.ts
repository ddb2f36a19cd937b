/*
 * Checks how a stored profile becomes the values of the form, how changes go back in the
 * platform's form, and how edits from two devices merge. The tests build `stored` or `opened` with
 * `toPersonalValues`, alter a copy as the member would, and pass both to the function under test.
 * The interface language is shared state, as department names depend on it.
 */
import { afterEach, expect, test } from 'vitest';
import { i18n } from '@/i18n/i18n';
import { getPersonalChanges, mergePersonalValues, toPersonalValues } from './personalValues';

/**
 * The department is spelled as the platform stores it: the form shows "Public Relations" for it,
 * and `getPersonalChanges` turns that back.
 */
const profile = {
  first_name: 'Alex',
  job_title: 'Director',
  department: 'Pubic Relations',
  linkedin: 'https://www.linkedin.com/in/alex.m/',
  hobbies: null,
  dob: null,
};

// One test switches to German, which would otherwise carry over to the tests after it.
afterEach(() => i18n.changeLanguage('en'));

test('the form starts from the stored profile, and nothing has changed yet', () => {
  const stored = toPersonalValues(profile, []);
  expect(stored).toMatchObject({
    title: 'Director',
    department: 'Public Relations',
    linkedin: 'alex.m',
    hobbies: [],
    dob: '',
    biography: null,
  });
  // A new empty list is no change, as lists are compared by content.
  expect(getPersonalChanges({ ...stored, hobbies: [] }, stored)).toEqual({});
});

test.each([
  { sent: { biography: [] }, shown: { biography: null } },
  { sent: { biography: [{ handle: 'cv' }] }, shown: { biography: { handle: 'cv' } } },
  { sent: { dob: { date: '1990-02-03', include_time: false } }, shown: { dob: '1990-02-03' } },
])('the form can show values in the form that members have: $sent', ({ sent, shown }) => {
  expect(toPersonalValues({ ...profile, ...sent }, [])).toMatchObject(shown);
});

test.each([
  ['en', 'Public Relations'],
  ['de', 'Öffentlichkeitsarbeit'],
])('only what has changed is sent, as the platform stores it, in "%s"', async (language, department) => {
  await i18n.changeLanguage(language);
  const stored = toPersonalValues({ ...profile, department: 'Sales' }, []);
  const values = {
    ...stored,
    department,
    linkedin: '',
    twitter: 'https://twitter.com/alex',
    facebook: 'alex',
  };
  expect(getPersonalChanges(values, stored)).toEqual({
    department: 'Pubic Relations',
    linkedin: '',
    twitter: 'https://twitter.com/alex',
    facebook: 'https://www.facebook.com/alex',
  });
});

test('what another device has stored meanwhile is kept', () => {
  const phone = (phone_number: string, id?: string, phone_type = 1) => ({
    id,
    phone_number,
    phone_type,
    phone_country: 'US',
    phone_extension: '',
    sys_root: '',
  });
  const opened = toPersonalValues({ ...profile, skills: ['SQL'] }, [phone('100', 'a'), phone('200', 'b')]);
  // The member has changed 100 to 101, removed 200 and added 300 and 400.
  const mine = {
    ...opened,
    title: 'Partner',
    skills: ['SQL', 'Design'],
    phones: [phone('101', 'a'), phone('300'), phone('400')],
  };
  // It has also stored one of the new numbers: the response to an earlier save was lost.
  const stored = toPersonalValues({ ...profile, first_name: 'Sandy', skills: ['SQL', 'Law'] }, [
    phone('100', 'a', 2),
    phone('200', 'b'),
    phone('300', 'c'),
    phone('500', 'd'),
  ]);
  const merged = mergePersonalValues(opened, mine, stored);
  expect(merged).toMatchObject({ first_name: 'Sandy', title: 'Partner' });
  expect(new Set(merged.skills as string[])).toEqual(new Set(['SQL', 'Design', 'Law']));
  const phones = merged.phones as ReturnType<typeof phone>[];
  expect(phones.map(({ phone_number }) => phone_number).sort()).toEqual(['101', '300', '400', '500']);
  // Entry "a" is merged by field: its number comes from the member, its type from the other
  // device.
  expect(phones.find(({ id }) => id === 'a')?.phone_type).toBe(2);
});
