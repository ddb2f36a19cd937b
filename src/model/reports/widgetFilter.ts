import { checkIsGroupedCondition, type FilterGroupModel, type FilterItemModel } from './filterTree';
import { Operator } from './Operator';

/** A filter as widgets store it: with the conditions under "fields", or "conditions" when a filter widget set it. */
export interface WidgetFilter {
  operator?: Operator | null;
  fields?: FilterItemModel[] | null;
  conditions?: FilterItemModel[] | null;
}

/** The conditions in a list, and the groups of them: a widget's filter is not checked when it arrives. */
export function readFilterItems(list: unknown): FilterItemModel[] {
  const items = Array.isArray(list) ? (list as (FilterItemModel | null)[]) : [];
  return items.flatMap((item): FilterItemModel[] => {
    if (!item) return [];
    if (checkIsGroupedCondition(item)) return [{ ...item, conditions: readFilterItems(item.conditions) }];
    return typeof item.field === 'string' ? [item] : [];
  });
}

/** Without an operator, all conditions must match, as on the platform. */
export function readWidgetFilter(filter: WidgetFilter | null | undefined): FilterGroupModel {
  const { operator, fields, conditions } = filter ?? {};
  return {
    operator: operator ?? Operator.And,
    conditions: [...readFilterItems(fields), ...readFilterItems(conditions)],
  };
}

function asMembers({ operator, conditions }: FilterGroupModel): FilterItemModel[] {
  if (operator === Operator.And || conditions.length < 2) return conditions;
  return [{ is_group: true, operator, conditions }];
}

/** The filter that matches what all of the given ones match, as flat as possible. */
export function joinFilters(...filters: (WidgetFilter | null | undefined)[]) {
  return { operator: Operator.And, fields: filters.flatMap((filter) => asMembers(readWidgetFilter(filter))) };
}
