/*
 * Checks against the database module that the cached profile is replaced on each save and
 * disappears with a reset.
 */
import { expect, test } from 'vitest';
import { database } from '@/platform/database/database';
import { UserProfileProviderImplementation } from './UserProfileProviderImplementation';

test('the last profile saved is kept until the database is emptied', async () => {
  expect(await UserProfileProviderImplementation.get()).toBeUndefined();

  await UserProfileProviderImplementation.save({ id: 'u1', firstName: 'Grace' });
  await UserProfileProviderImplementation.save({
    id: 'u1',
    firstName: 'Ada',
    skills: 'design,sql',
    hobbies: '',
  });
  // An empty hobbies string gives a list with one empty string, not an empty list, and the absent
  // cover becomes the string "null".
  expect(await UserProfileProviderImplementation.get()).toMatchObject({
    firstName: 'Ada',
    skills: ['design', 'sql'],
    hobbies: [''],
    coverTemplate: 'null',
  });
  // Two saves leave one row, so saving replaces the profile instead of adding to the table.
  expect(await database.rows('userProfile')).toHaveLength(1);

  await database.unsafeResetDatabase();
  expect(await UserProfileProviderImplementation.get()).toBeUndefined();
});
