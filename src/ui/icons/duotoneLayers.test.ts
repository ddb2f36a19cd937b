/*
 * Compares both layers as exact strings, for separate shapes and for a shape with a hole.
 */
import { expect, test } from 'vitest';
import { duotoneLayers } from './duotoneLayers';

test('the largest of separate shapes is the faint layer, drawn from its own start', () => {
  // After the first z the point is back at 10 0, so "m-10 10" starts the second shape at 0 10.
  const headAndBody = 'M10 0l4 0 0 4zm-10 10l30 0 0 20-30 0z';
  expect(duotoneLayers(headAndBody)).toEqual({
    faint: 'M0 10l30 0l0 20l-30 0z',
    full: 'M10 0l4 0l0 4z',
  });
});

test('a hole belongs to the shape around it and is filled faintly', () => {
  const ring = 'M256 512a256 256 0 1 1 0-512 256 256 0 1 1 0 512zM200 200l10 0 0 10z';
  expect(duotoneLayers(ring)).toEqual({
    faint: 'M256 512a256 256 0 1 1 0 -512a256 256 0 1 1 0 512z',
    full: ring,
  });
});
