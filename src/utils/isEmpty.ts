/**
 * True for nothing, for every number and boolean, and for a text, list or object without content.
 * Where 0 or false is a value, turn it into a text first.
 */
export function isEmpty(value: unknown): boolean {
  if (value == null || typeof value === 'number' || typeof value === 'boolean') return true;
  if (typeof value === 'string' || Array.isArray(value)) return value.length === 0;
  return typeof value === 'object' && Object.keys(value).length === 0;
}
