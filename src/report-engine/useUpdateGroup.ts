import type { SortRuleModel } from '@/model/reports/SortRuleModel';
import { useUpdateWindow } from './useUpdateWindow';

/** Saves the current report's group levels. */
export function useUpdateGroup() {
  const updateWindow = useUpdateWindow();
  return { updateGroup: (group: SortRuleModel[]) => void updateWindow('groupbyWindow', { group }) };
}
