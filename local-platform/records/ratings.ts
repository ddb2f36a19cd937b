import type { Field } from '../data/types.ts';
import { numberOf, part } from './readValue.ts';

// Which number a value is, for sums, averages and charts.

/**
 * The rating that a field shows; 0 for none, which is also what remains of one that was taken back. Ratings from before the
 * field got a smaller scale count as the highest.
 */
export function ratingOf(value: unknown, scale: unknown): number {
  return Math.min(numberOf(value) || 0, Number(scale) || Infinity);
}

/** Lookups and formulas have values of another field; the result of a rollup is a number of its own. */
function valueField(field: Field): Field {
  const target = field.params.target_field_structure as Field | undefined;
  return target && field.field_type !== 'rollupfield' ? valueField(target) : field;
}

function readNumber(value: unknown): number {
  if (typeof value !== 'object') return value === '' ? Number.NaN : Number(value);
  const counts = ['total_duration', 'total_votes', 'count'].map((key) => part(value, key));
  return Number(counts.find((count) => count != null));
}

/** The numbers in the values of a field; a lookup has several in each. Without a number, or a rating, a value is left out. */
export function numbersIn(values: unknown[], field: Field): number[] {
  const { field_type: type, params } = valueField(field);
  const items = values.some(Array.isArray) ? values.flat(Infinity) : values;
  if (type !== 'ratingfield') return items.map(readNumber).filter(Number.isFinite);
  return items.map((value) => ratingOf(value, params.scale)).filter((rating) => rating !== 0);
}
