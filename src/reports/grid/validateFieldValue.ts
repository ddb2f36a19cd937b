import { isEmpty } from '@/utils/isEmpty';

/** The value for a group's title; undefined for a list that starts with an empty element. */
export function validateFieldValue(value: unknown): unknown {
  if (!Array.isArray(value) || value.length === 0) return value;
  const first: unknown = value.flat(2)[0];
  const isNothing = first === null || first === '' || (typeof first === 'object' && isEmpty(first));
  return isNothing ? undefined : value;
}
