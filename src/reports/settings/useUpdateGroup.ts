/*
 * Replaces the whole `group` list of the report's `groupbyWindow` and keeps that window's other
 * values.
 */
import type { SortRuleModel } from '@/model/reports/SortRuleModel';
import { useUpdateWindow } from './useUpdateWindow';

export function useUpdateGroup() {
  const updateWindow = useUpdateWindow();
  return { updateGroup: (group: SortRuleModel[]) => updateWindow('groupbyWindow', { group }) };
}
