import { isEmpty } from '@/utils/isEmpty';

/** How deep lists in lists are read. A lookup of lookups has a few levels; thousands would freeze the app. */
const MOST_LEVELS = 50;

function joinText(value: unknown, levels: number): string {
  if (typeof value === 'string') return value;
  if (typeof value === 'number') return Number.isNaN(value) ? '' : String(value);
  if (typeof value === 'boolean') return String(value);
  return Array.isArray(value) && levels > 0 ? value.map((item) => joinText(item, levels - 1)).join(',') : '';
}

/** Converts a value to a string; the items of a list are joined as on the server. */
export function plainText(value: unknown): string {
  return joinText(value, MOST_LEVELS);
}

/** Reads a property of a value that may not be an object. */
export function memberOf(value: unknown, key: string): unknown {
  return typeof value === 'object' && value !== null ? (value as Record<string, unknown>)[key] : undefined;
}

export function textMember(value: unknown, key: string): string {
  return plainText(memberOf(value, key));
}

/** An e-mail address or URL in the value of its field. Old entries are objects with a name and an address. */
export function addressOf(entry: unknown): string {
  return plainText(entry) || textMember(entry, 'value');
}

/** The number in an entry of a phone field. Others also store it alone, without its country and type. */
export function phoneNumberOf(entry: unknown): string {
  return typeof entry === 'object' ? textMember(entry, 'phone_number') : plainText(entry);
}

/** The items of a list; a single value becomes a list with one item. */
export function asList(value: unknown): readonly unknown[] {
  if (Array.isArray(value)) return value;
  return value == null || value === '' ? [] : [value];
}

/** The entries of an e-mail field. The old format of the value is a single string with all addresses. */
export function readEmails(value: unknown): readonly unknown[] {
  return asList(value).flatMap((entry): readonly unknown[] =>
    typeof entry === 'object' && !Array.isArray(entry)
      ? [entry]
      : plainText(entry)
          .split(/[\s,;]+/)
          .filter(Boolean),
  );
}

/** The objects in a list, without anything else. */
export function objectsIn(value: unknown): Readonly<Record<string, unknown>>[] {
  return asList(value).filter(
    (item): item is Record<string, unknown> =>
      typeof item === 'object' && item !== null && !Array.isArray(item),
  );
}

/**
 * Flattens a value. A lookup has one list per linked record, and a lookup of a lookup has lists of
 * those.
 */
export function flatList(value: unknown): readonly unknown[] {
  return Array.isArray(value) && value.some(Array.isArray) ? value.flat(MOST_LEVELS) : asList(value);
}

/** The value of a type with a single value: the value itself, or the first one of a lookup. */
export function singleValue(value: unknown): unknown {
  return Array.isArray(value) ? flatList(value)[0] : value;
}

/** The line that the server generates from the parts of a value. Items of sub-items lack it: `write` makes theirs. */
export function lineOf(value: unknown, write: (parts: unknown) => string): string {
  const parts = singleValue(value);
  return textMember(parts, 'sys_root') || write(parts);
}

/** The choice in a status. Others also store it alone, without the time of its change. */
export function statusOf(value: unknown): unknown {
  const status = singleValue(value);
  return typeof status === 'string' ? status : memberOf(status, 'value');
}

/** Formats a value, or each item of a list, and joins the texts that are not empty. */
export function joinTexts(value: unknown, textOf: (item: unknown) => string, separator = ', '): string {
  if (!Array.isArray(value)) return textOf(value);
  return flatList(value).map(textOf).filter(Boolean).join(separator);
}

/** Like `joinTexts`, for types whose value is itself a list: one text per linked record, joined with ", ". */
export function joinEntries(value: unknown, textOf: (entry: readonly unknown[]) => string): string {
  return asList(value)
    .filter((entry) => !isEmpty(entry))
    .map((entry) => textOf(flatList(entry)))
    .join(', ');
}
