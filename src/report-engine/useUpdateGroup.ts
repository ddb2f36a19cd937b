import type { SortRuleModel } from '@/model/reports/SortRuleModel';
import { useUpdateWindow } from './useUpdateWindow';

/** Saves the rules by which the current report is grouped. */
export function useUpdateGroup() {
  const updateWindow = useUpdateWindow();
  return { updateGroup: (group: SortRuleModel[]) => void updateWindow('groupbyWindow', { group }) };
}
