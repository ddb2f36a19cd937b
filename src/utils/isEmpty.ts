/**
 * True for null and undefined, for every number and boolean, and for an empty string, list or object.
 * Where 0 or false is a valid value, convert it to a string first.
 */
export function isEmpty(value: unknown): boolean {
  if (value == null || typeof value === 'number' || typeof value === 'boolean') return true;
  if (typeof value === 'string' || Array.isArray(value)) return value.length === 0;
  return typeof value === 'object' && Object.keys(value).length === 0;
}
