/*
 * Checks that `findApplications` accepts a match on any word, ignores case and surplus blanks,
 * keeps the order of the tables, and finds nothing for a blank query.
 */
import { expect, test } from 'vitest';
import { findApplications } from './findApplications';

const tables = ['Client Notes', 'Projects', 'old projects'].map((name) => ({ name }));

test.each([
  { query: 'proj', found: ['Projects', 'old projects'] },
  { query: ' CLIENT  old ', found: ['Client Notes', 'old projects'] },
  // Japanese keyboards type a wider blank.
  { query: 'client　old', found: ['Client Notes', 'old projects'] },
  { query: '  ', found: [] },
])('"$query"', ({ query, found }) => {
  expect(findApplications(tables, query).map(({ name }) => name)).toEqual(found);
});
