import type { SubItem, SubItemsValue } from '@/fields/configs/SubItemsFieldConfig';
import { memberOf, objectsIn, textMember } from '@/fields/readValue';

const isSubItem = (item: object): item is SubItem => typeof memberOf(item, 'id') === 'string';

export function getItems(value: unknown): SubItem[] {
  return objectsIn(memberOf(value, 'items')).map((item) =>
    isSubItem(item) ? item : { ...item, id: textMember(item, 'id') },
  );
}

/** Whether a record includes its items: in lists, some contain only their number. */
export function hasAllItems(value: unknown): boolean {
  const items = memberOf(value, 'items');
  return Array.isArray(items) && items.length >= Number(memberOf(value, 'count') ?? 0);
}

export function createSubItemsValue(items: SubItem[]): SubItemsValue {
  return { items, count: items.length };
}
