import type { SubItem, SubItemsValue } from '@/fields/configs/SubItemsFieldConfig';
import { asList, memberOf } from '@/fields/readValue';

export function getItems(value: unknown): SubItem[] {
  return asList(memberOf(value, 'items')) as SubItem[];
}

export function createSubItemsValue(items: SubItem[]): SubItemsValue {
  return { items, count: items.length };
}
