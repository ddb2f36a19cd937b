import type { FieldModel } from '@/model/fields/FieldModel';
import { toNumber } from './numberComparisons';

/**
 * The rating that is shown; 0 for a record without one. Records keep ratings from before the field got a smaller scale:
 * these count as the highest.
 */
export function getRating(value: unknown, { scale }: FieldModel['params'] = {}): number {
  const rating = toNumber(value) || 0;
  return Number(scale) > 0 ? Math.min(rating, Number(scale)) : rating;
}
