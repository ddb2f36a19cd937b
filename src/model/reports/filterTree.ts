import { randomUUID } from '@/platform/randomUUID';
import type { DateModes } from '../fields/DateModes';
import type { FieldType } from '../fields/FieldType';
import type { Comparisons } from './Comparisons';
import type { Operator } from './Operator';

export interface FilterConditionModel {
  /** A field's slug, or the address of a part of a compound field ("slug.part"). */
  field: string;
  comparison: Comparisons;
  value: unknown;
  /** Only set while the filter is edited; never stored. */
  field_type?: FieldType;
  /** Only set while the filter is edited; never stored. */
  id?: string;
}

export interface FilterGroupModel {
  operator: Operator;
  conditions: FilterItemModel[];
  /** Only set on nested groups, to distinguish them from conditions. */
  is_group?: boolean;
  /** Only set while the filter is edited; never stored. */
  id?: string;
}

export type FilterItemModel = FilterConditionModel | FilterGroupModel;

/** The value of a date condition. */
export interface DateConditionValue {
  date_mode: DateModes;
  label: string;
  date_mode_value: string | number | { bounds?: '[]'; lower: string | null; upper: string | null } | null;
}

type FilterItems = readonly FilterItemModel[];

export function checkIsGroupedCondition(item: FilterItemModel): item is FilterGroupModel {
  return Boolean((item as FilterGroupModel).is_group);
}

/** Maps every item of the tree, groups before their members. */
function mapItems(items: FilterItems, change: (item: FilterItemModel) => FilterItemModel): FilterItemModel[] {
  return items.map((item) => {
    const changed = change(item);
    return checkIsGroupedCondition(changed)
      ? { ...changed, conditions: mapItems(changed.conditions, change) }
      : changed;
  });
}

function appendItem(items: FilterItems, added: FilterItemModel, groupId?: string): FilterItemModel[] {
  if (!groupId) return [...items, added];
  return items.map((item) => {
    if (!checkIsGroupedCondition(item)) return item;
    if (item.id === groupId) return { ...item, conditions: [...item.conditions, added] };
    return { ...item, conditions: appendItem(item.conditions, added, groupId) };
  });
}

/** Adds the condition to the given group, or to the root. */
export function addFilter(
  items: FilterItems,
  groupId: string | undefined,
  condition: FilterConditionModel,
): FilterItemModel[] {
  return appendItem(items, condition, groupId);
}

/** Adds a new group containing the condition to the given group, or to the root. */
export function addGroupFilter(
  items: FilterItems,
  condition: FilterConditionModel,
  operator: Operator,
  groupId?: string,
): FilterItemModel[] {
  const group = { id: randomUUID(), is_group: true, operator, conditions: [condition] };
  return appendItem(items, group, groupId);
}

export function updateFilter(items: FilterItems, condition: FilterConditionModel): FilterItemModel[] {
  return mapItems(items, (item) =>
    !checkIsGroupedCondition(item) && item.id === condition.id ? condition : item,
  );
}

export function updateGroupOperator(
  items: FilterItems,
  operator: Operator,
  groupId?: string,
): FilterItemModel[] {
  if (!groupId) return [...items];
  return mapItems(items, (item) =>
    checkIsGroupedCondition(item) && item.id === groupId ? { ...item, operator } : item,
  );
}

/** Removes the item and every group that is empty. */
export function removeGroupedFilter(items: FilterItems, id: string): FilterItemModel[] {
  return items.flatMap((item): FilterItemModel[] => {
    if (item.id === id) return [];
    if (!checkIsGroupedCondition(item)) return [item];
    const conditions = removeGroupedFilter(item.conditions, id);
    return conditions.length > 0 ? [{ ...item, conditions }] : [];
  });
}

/** All conditions of the tree as a flat list. */
export function getUnwrappedGroupConditions(items: FilterItems): FilterConditionModel[] {
  return items.flatMap((item) =>
    checkIsGroupedCondition(item) ? getUnwrappedGroupConditions(item.conditions) : [item],
  );
}

export function mapUniqueIds(items: FilterItems): FilterItemModel[] {
  return mapItems(items, (item) => ({ ...item, id: randomUUID() }));
}
