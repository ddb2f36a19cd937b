import { newId } from '../data/ids.ts';
import type { JsonObject } from '../data/types.ts';

/** The items of a checklist get ids of their own: My Work lists them beside those of the original. */
export function copyValue(value: unknown) {
  const { items } = (value ?? {}) as { items?: unknown };
  if (!Array.isArray(items)) return value;
  return { ...(value as object), items: items.map((item: JsonObject) => ({ ...item, id: newId() })) };
}
