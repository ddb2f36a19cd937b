import type { Field } from '../data/types.ts';
import { part, ratingOf } from './readValue.ts';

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

/**
 * The numbers in the values of a field, for sums, averages and charts; a lookup has several in each. What is empty is left
 * out, and so is a rating that was taken back, of which 0 remains.
 */
export function numbersIn(values: unknown[], field: Field): number[] {
  const { field_type: type, params } = valueField(field);
  const items = values.some(Array.isArray) ? values.flat(Infinity) : values;
  if (type !== 'ratingfield') return items.map(readNumber).filter(Number.isFinite);
  return items.map((value) => ratingOf(value, params.scale)).filter((rating) => rating !== 0);
}
