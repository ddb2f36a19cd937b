import { isEmpty } from '@/utils/isEmpty';

/** The text of a plain value; a list gives its elements, joined as the platform joins them. */
export function plainText(value: unknown): string {
  if (typeof value === 'string') return value;
  if (typeof value === 'number') return Number.isNaN(value) ? '' : String(value);
  if (typeof value === 'boolean') return String(value);
  return Array.isArray(value) ? value.map(plainText).join(',') : '';
}

/** One member of a value that should be an object. */
export function memberOf(value: unknown, key: string): unknown {
  return typeof value === 'object' && value !== null ? (value as Record<string, unknown>)[key] : undefined;
}

export function textMember(value: unknown, key: string): string {
  return plainText(memberOf(value, key));
}

/** The elements of a value that should be a list; a single value counts as a list of it. */
export function asList(value: unknown): readonly unknown[] {
  if (Array.isArray(value)) return value;
  return value == null || value === '' ? [] : [value];
}

/**
 * Every element of a value, however deep. A lookup hands over one list per linked record, and a
 * lookup of a lookup lists of those.
 */
export function flatList(value: unknown): readonly unknown[] {
  return Array.isArray(value) && value.some(Array.isArray) ? value.flat(Infinity) : asList(value);
}

/** The value of a type that holds one value: itself, or the first one that a lookup found. */
export function singleValue(value: unknown): unknown {
  return Array.isArray(value) ? flatList(value)[0] : value;
}

/** The text of a value, or of each of its elements, without the empty ones. */
export function joinTexts(value: unknown, textOf: (item: unknown) => string, separator = ', '): string {
  if (!Array.isArray(value)) return textOf(value);
  return flatList(value).map(textOf).filter(Boolean).join(separator);
}

/** As `joinTexts` where the value itself is a list: one text for each linked record, joined with ", ". */
export function joinEntries(value: unknown, textOf: (entry: readonly unknown[]) => string): string {
  return asList(value)
    .filter((entry) => !isEmpty(entry))
    .map((entry) => textOf(flatList(entry)))
    .join(', ');
}
