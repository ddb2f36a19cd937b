import type { RecordData } from '../data/types.ts';

// Reads the values of records, which can be anything that a client has stored.

/** Lookups have a list of values: the first one counts. */
export function single(value: unknown): unknown {
  return Array.isArray(value) ? value.flat(Infinity)[0] : value;
}

export function list(value: unknown): unknown[] {
  if (Array.isArray(value)) return value.flat(Infinity);
  return value === null || value === undefined || value === '' ? [] : [value];
}

export function part(value: unknown, key: string): unknown {
  const holder = single(value);
  return typeof holder === 'object' && holder !== null
    ? (holder as { [key: string]: unknown })[key]
    : undefined;
}

export function plain(value: unknown) {
  return typeof value === 'object' ? '' : String(value ?? '');
}

export function textPart(value: unknown, key: string) {
  return plain(part(value, key));
}

/** The number in an entry of a phone field. Some clients store it alone, without its country and type. */
export function phoneNumberOf(entry: unknown) {
  return plain(entry) || textPart(entry, 'phone_number');
}

/** The value of a lookup's first linked record. */
export function firstLinked(value: unknown): unknown {
  const [entry] = Array.isArray(value) ? (value as unknown[]) : [];
  if (!Array.isArray(entry)) return entry;
  return Array.isArray(entry[0]) ? entry.flat() : entry[0];
}

export function numberOf(value: unknown) {
  const held = single(value);
  return typeof held === 'object' && held !== null ? Number.NaN : Number(held);
}

/** A missing number is read as 0, which the comparisons with `isEmpty` make up for. */
export function isMissingNumber(value: unknown) {
  return plain(single(value)).trim() === '' || Number.isNaN(numberOf(value));
}

/** The rating that a field shows; 0 for none. Those from before the field got a smaller scale count as the highest. */
export function ratingOf(value: unknown, scale: unknown): number {
  return Math.min(numberOf(value) || 0, Number(scale) || Infinity);
}

export function minutesOf(value: unknown) {
  const [, hours, minutes] = /(?:^|T)(\d{2}):(\d{2})/.exec(plain(single(value))) ?? [];
  return Number(hours) * 60 + Number(minutes);
}

export function titleOf(record: RecordData) {
  if ('name' in record) return plain(record.name);
  return 'full_name' in record ? textPart(record.full_name, 'sys_root') : plain(record.title);
}

/** Like `titleOf`, but as the app names a record whose title is empty. */
export function shownTitleOf(record: RecordData) {
  const canBeNameless = 'name' in record || 'full_name' in record;
  return titleOf(record) || (canBeNameless ? '' : 'Untitled Record');
}

/**
 * The value of a field, or of a part of it; null when there is none. A lookup has several names or addresses: the first
 * one with this part counts.
 */
export function valueAt(record: RecordData, slug: string, key: string | undefined): unknown {
  const value = record[slug] ?? null;
  if (!key) return value;
  const holders = list(value);
  return part(holders.find((holder) => part(holder, key)) ?? holders[0], key) ?? null;
}
