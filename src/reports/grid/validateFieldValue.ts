import { isEmpty } from '@/utils/isEmpty';

/** What a group's title shows of the grouped value: nothing for a list that begins with an empty element. */
export function validateFieldValue(value: unknown): unknown {
  if (!Array.isArray(value) || value.length === 0) return value;
  const first: unknown = value.flat(2)[0];
  const isNothing = first === null || first === '' || (typeof first === 'object' && isEmpty(first));
  return isNothing ? undefined : value;
}
