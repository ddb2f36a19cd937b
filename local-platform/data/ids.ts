import { randomBytes, randomUUID } from 'node:crypto';

/** 24 hexadecimal digits; ids sort in the order of their creation. */
export function newId() {
  const seconds = Math.floor(Date.now() / 1000)
    .toString(16)
    .padStart(8, '0');
  return seconds + randomBytes(8).toString('hex');
}

export function newFieldSlug() {
  return `s${randomUUID().replaceAll('-', '').slice(0, 9)}`;
}

/** The short id in the URLs of a workspace or user. */
export function newSlug() {
  return `s${randomBytes(4).toString('hex').slice(0, 7)}`;
}

export function newFileHandle() {
  return randomBytes(15).toString('base64url');
}

export function newToken() {
  return randomBytes(24).toString('base64url');
}

/** Copies a value in which ids are replaced, wherever they stand as a text or as a key. */
export function replaceIds<Value>(value: Value, ids: ReadonlyMap<string, string>): Value {
  const replaced = (item: unknown): unknown => {
    if (typeof item === 'string') return ids.get(item) ?? item;
    if (Array.isArray(item)) return item.map(replaced);
    if (typeof item !== 'object' || item === null) return item;
    return Object.fromEntries(
      Object.entries(item).map(([key, part]) => [ids.get(key) ?? key, replaced(part)]),
    );
  };
  return replaced(value) as Value;
}
