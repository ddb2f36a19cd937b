import { asList, memberOf } from '@/fields/readValue';

/** One row of a sub-items field: the values of its columns by their slugs. */
export interface SubItem {
  id: string;
  [slug: string]: unknown;
}

export interface SubItemsValue {
  items: SubItem[];
  /** As many as there are items. */
  count: number;
}

export function getItems(value: unknown): SubItem[] {
  return asList(memberOf(value, 'items')) as SubItem[];
}

export function createSubItemsValue(items: SubItem[]): SubItemsValue {
  return { items, count: items.length };
}
