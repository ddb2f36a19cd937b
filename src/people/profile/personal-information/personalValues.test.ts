import { expect, test } from 'vitest';
import { getPersonalChanges, toPersonalValues } from './personalValues';

const profile = {
  first_name: 'Alex',
  job_title: 'Director',
  department: 'Pubic Relations',
  linkedin: 'https://www.linkedin.com/in/alex.m/',
  hobbies: null,
  dob: null,
};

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
  expect(getPersonalChanges({ ...stored, hobbies: [] }, stored)).toEqual({});
});

test('only what has changed is sent, as the platform stores it', () => {
  const stored = toPersonalValues({ ...profile, department: 'Sales' }, []);
  const values = {
    ...stored,
    department: 'Public Relations',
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
