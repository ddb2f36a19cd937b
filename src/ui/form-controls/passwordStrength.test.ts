/*
 * Runs sample passwords through the real requirement list and checks the percentage and the status
 * key that result.
 */
import { expect, test } from 'vitest';
import { getPercent, getStatus } from './passwordStrength';
import { strengthTypeList } from './strengthTypeList';

test.each([
  ['', 0, undefined],
  ['abcdefgh', 33, 'weak'],
  ['abc.', 33, 'weak'], // a special character counts as a number
  ['Abcdefgh', 67, 'normal'],
  ['Abcdefg1', 100, 'good'],
])('"%s" is %i %% strong', (password, percent, status) => {
  const met = strengthTypeList.filter(({ isMet }) => isMet(password)).length;
  expect(getPercent(met, strengthTypeList.length)).toBe(percent);
  // The && passes undefined through, so the empty password expects no key.
  expect(getStatus(percent)).toBe(status && `user-password.strength.${status}`);
});
