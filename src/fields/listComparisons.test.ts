/*
 * Runs list comparisons over five named lists and single-choice comparisons over four held values,
 * then checks which ones pass the filter. The wanted list is fixed in the first table and varies
 * by row in the second.
 */
import { expect, test } from 'vitest';
import { Comparisons } from '@/model/reports/Comparisons';
import { matchesChoice, matchesList } from './listComparisons';

/** The records that match a condition on "a" and "b". */
const lists = { none: [], a: ['a'], ab: ['a', 'b'], abc: ['a', 'b', 'c'], c: ['c'] };

test.each([
  [Comparisons.has_any_of, ['a', 'ab', 'abc']],
  [Comparisons.has_all_of, ['ab', 'abc']],
  [Comparisons.has_none_of, ['none', 'c']],
  [Comparisons.is_exactly, ['ab']],
  [Comparisons.is_empty, ['none']],
  [Comparisons.is_not_empty, ['a', 'ab', 'abc', 'c']],
])('%s, of several choices', (comparison, expected) => {
  const matching = Object.entries(lists).filter(([, held]) => matchesList(comparison, held, ['a', 'b']));
  // Object.entries keeps insertion order, so the expected names have to follow the order in
  // `lists`.
  expect(matching.map(([name]) => name)).toEqual(expected);
});

test.each([
  [Comparisons.is, 'a', ['a']],
  [Comparisons.is_not, 'a', ['b', 'c', '']],
  [Comparisons.is_any_of, ['a', 'b'], ['a', 'b']],
  [Comparisons.is_none_of, ['a', 'b'], ['c', '']],
  [Comparisons.is_empty, null, ['']],
  [Comparisons.is_not_empty, null, ['a', 'b', 'c']],
])('%s %s, of one choice', (comparison, wanted, expected) => {
  // The empty string stands for no choice, so it passes is_not and is_none_of as well as is_empty.
  expect(['a', 'b', 'c', ''].filter((held) => matchesChoice(comparison, held, wanted))).toEqual(expected);
});
