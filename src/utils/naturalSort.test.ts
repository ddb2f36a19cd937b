import { expect, test } from 'vitest';
import { naturalSort } from './naturalSort';

test('numbers sort by value, ignoring case and accents', () => {
  const names = ['Plan 10', 'Éclair', 'plan 9', 'eclair', 'Dune', 'Plan 9'];
  expect(naturalSort(names, (name) => name)).toEqual([
    'Dune',
    'Éclair',
    'eclair',
    'plan 9',
    'Plan 9',
    'Plan 10',
  ]);
});
