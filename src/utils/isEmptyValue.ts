import { isEmpty } from './isEmpty';

/** Whether a field has no value: unlike with `isEmpty`, numbers and booleans count as values. */
export function isEmptyValue(value: unknown): boolean {
  return typeof value !== 'number' && typeof value !== 'boolean' && isEmpty(value);
}
