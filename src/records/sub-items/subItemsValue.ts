import type { SubItem, SubItemsValue } from '@/fields/configs/SubItemsFieldConfig';
import { asList, memberOf } from '@/fields/readValue';

export function getItems(value: unknown): SubItem[] {
  return asList(memberOf(value, 'items')) as SubItem[];
}

/** Whether a record includes its items: in lists, some contain only their number. */
export function hasAllItems(value: unknown): boolean {
  const items = memberOf(value, 'items');
  return Array.isArray(items) && items.length >= Number(memberOf(value, 'count') ?? 0);
}

export function createSubItemsValue(items: SubItem[]): SubItemsValue {
  return { items, count: items.length };
}
