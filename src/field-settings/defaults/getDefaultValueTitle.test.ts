/*
 * Checks the wording of default dates: none, today, today plus one or several days, and a fixed
 * date.
 */
import { expect, test } from 'vitest';
import { getDefaultValueTitle } from './getDefaultValueTitle';

test.each([
  [null, 'No Default Date'],
  ['now', 'Today'],
  ['now+1', 'Today Plus 1 day'],
  ['now+14', 'Today Plus 14 days'],
  ['2030-05-14T00:00:00.000Z', 'May 14, 2030'],
])('the default %j is called "%s"', (value, title) => {
  expect(getDefaultValueTitle(value, undefined, 'standard')).toBe(title);
});
