import { isEmpty } from '@/utils/isEmpty';

/** Whether a record holds nothing in a field: unlike `isEmpty`, numbers and yes or no are values. */
export function isEmptyValue(value: unknown): boolean {
  return typeof value !== 'number' && typeof value !== 'boolean' && isEmpty(value);
}
