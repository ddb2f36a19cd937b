import type { SortRuleModel } from '@/model/reports/SortRuleModel';
import { updateSortWindow } from './sortWindow';
import { useUpdateWindow } from './useUpdateWindow';

/** Saves the current report's sort rules. */
export function useUpdateSort() {
  const updateWindow = useUpdateWindow();
  return {
    updateSort: (sort: SortRuleModel[]) =>
      void updateWindow('sortWindow', (window) => updateSortWindow(window, sort)),
  };
}
