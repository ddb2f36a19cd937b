import { mergeRules } from '@/model/reports/mergeSettings';
import type { SortRuleModel } from '@/model/reports/SortRuleModel';
import { useSolutionIdContext } from '@/stores/SolutionIdContext';
import { updateSortWindow } from './sortWindow';
import { changeWindow, useChangeReport } from './useChangeReport';
import { hasField } from './viewControls';

/** Saves the current report's sort rules. */
export function useUpdateSort() {
  const { applicationId } = useSolutionIdContext();
  const changeReport = useChangeReport();
  return {
    /**
     * Saves what this member changed. Rejects when the request fails.
     *
     * @param opened the report's rules when the editor opened
     */
    updateSort: (opened: SortRuleModel[], edited: SortRuleModel[]): Promise<void> => {
      const mine = edited.filter(({ field }) => hasField(applicationId, field));
      return changeReport(
        changeWindow('sortWindow', (window) =>
          updateSortWindow(window, mergeRules(opened, mine, window.sort ?? [])),
        ),
      );
    },
  };
}
