/*
 * Replaces the whole `sort` list of the report's `sortWindow` and keeps that window's other
 * values.
 */
import type { SortRuleModel } from '@/model/reports/SortRuleModel';
import { useUpdateWindow } from './useUpdateWindow';

export function useUpdateSort() {
  const updateWindow = useUpdateWindow();
  return { updateSort: (sort: SortRuleModel[]) => updateWindow('sortWindow', { sort }) };
}
