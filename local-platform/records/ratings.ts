import { numberOf } from './readValue.ts';

/**
 * The rating that a field shows; 0 for none, which is also what remains of one that was taken back. Ratings from before the
 * field got a smaller scale count as the highest.
 */
export function ratingOf(value: unknown, scale: unknown): number {
  return Math.min(numberOf(value) || 0, Number(scale) || Infinity);
}
