import { isEqual } from './lists';

const isDictionary = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/**
 * Applies to `value` what differs between `before` and `after`, key by key. A list counts as one value: merge lists
 * with `mergeLists`.
 */
export function layOver<T>(value: T, before: T, after: T): T {
  if (before === after || isEqual(before, after)) return value;
  if (!isDictionary(value) || !isDictionary(before) || !isDictionary(after)) return after;
  const result: Record<string, unknown> = { ...value };
  for (const key of Object.keys({ ...before, ...after })) {
    if (!Object.hasOwn(after, key)) delete result[key];
    else if (before[key] !== after[key]) result[key] = layOver(result[key], before[key], after[key]);
  }
  return result as T;
}

/** Takes back what `after` has changed, key by key, except where `value` has been changed since. */
export function undo<T>(value: T, before: T, after: T): T {
  if (before === after || isEqual(before, after)) return value;
  if (isEqual(value, after)) return before;
  if (!isDictionary(value) || !isDictionary(before) || !isDictionary(after)) return value;
  const result: Record<string, unknown> = { ...value };
  for (const key of Object.keys({ ...before, ...after })) {
    const part = undo(value[key], before[key], after[key]);
    if (part === undefined) delete result[key];
    else result[key] = part;
  }
  return result as T;
}
