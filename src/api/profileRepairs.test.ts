import { expect, test } from 'vitest';
import { profileRepairs } from './profileRepairs';

// Members are records, in which other clients and older versions have stored values in other forms.
test.each([
  ['status', '1', { value: '1' }],
  ['status', { value: 1 }, { value: '1' }],
  ['location_zip', 97201, '97201'],
  ['email', ['a@x.test', { label: 'Work', value: 'b@x.test' }, null], ['a@x.test', 'b@x.test']],
])('the %s %j of a member is read as %j', (name, stored, read) => {
  expect(profileRepairs.item({ id: 'm1', [name]: stored })?.[name]).toEqual(read);
});
