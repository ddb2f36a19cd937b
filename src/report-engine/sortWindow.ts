import type { FieldModel } from '@/model/fields/FieldModel';
import type { SortWindow } from '@/model/reports/ReportModel';
import { SortDirection } from '@/model/reports/SortDirection';
import type { SortRuleModel } from '@/model/reports/SortRuleModel';

/** A new sort rule on the first field. */
export function generateSort(fields: readonly FieldModel[]): SortRuleModel {
  return { field: fields[0]?.slug ?? '', direction: SortDirection.asc };
}

/** Sort rules replace a manual order, which would override them. The manual order stays stored. */
export function updateSortWindow<Window extends Partial<SortWindow>>(
  sortWindow: Window,
  sort: SortRuleModel[],
) {
  const isHandOrderOver = sort.length > 0 && sortWindow.customSortEnabled;
  return { ...sortWindow, sort, ...(isHandOrderOver && { customSortEnabled: false }) };
}

/** Whether a grid is sorted by the rule. While it has a manual order, its rules are not in effect. */
export function hasSortRule(
  { sort = [], customSortEnabled = false }: Partial<SortWindow>,
  { field, direction }: SortRuleModel,
): boolean {
  return !customSortEnabled && sort.some((rule) => rule.field === field && rule.direction === direction);
}

/**
 * Removes the rule if the report has it; otherwise puts it first and replaces another rule on the same field.
 */
export function onChangeSortWindow<Window extends Partial<SortWindow>>(
  sortWindow: Window,
  rule: SortRuleModel,
) {
  const { field, direction } = rule;
  const { sort: rules = [] } = sortWindow;
  const others = rules.filter((held) => held.field !== field || held.direction !== direction);
  const sort = hasSortRule(sortWindow, rule) ? others : [rule, ...others];
  return updateSortWindow(
    sortWindow,
    sort.filter((held, index) => sort.findIndex((first) => first.field === held.field) === index),
  );
}
