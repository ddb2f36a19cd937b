import { expect, test } from 'vitest';
import { withAllRows } from './withAllRows';

test('rows that are mounted during a drag are kept at the drop', () => {
  expect(withAllRows(['b', 'a'], ['a', 'b', 'c', 'd'])).toEqual(['b', 'a', 'c', 'd']);
});
