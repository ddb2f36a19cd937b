import { mergeRules } from '@/model/reports/mergeSettings';
import type { SortRuleModel } from '@/model/reports/SortRuleModel';
import { useSolutionIdContext } from '@/stores/SolutionIdContext';
import { changeWindow, useChangeReport } from './useChangeReport';
import { hasField, MAX_SORT_LENGTH } from './viewControls';

/** Saves the current report's group levels. */
export function useUpdateGroup() {
  const { applicationId } = useSolutionIdContext();
  const changeReport = useChangeReport();
  return {
    /**
     * Saves what this member changed. Rejects when the request fails.
     *
     * @param opened the report's levels when the editor opened
     */
    updateGroup: (opened: SortRuleModel[], edited: SortRuleModel[]): Promise<void> =>
      changeReport(
        changeWindow('groupbyWindow', ({ group = [] }) => ({
          group: mergeRules(opened, edited, group)
            .filter(({ field }) => hasField(applicationId, field))
            .slice(0, MAX_SORT_LENGTH),
        })),
      ),
  };
}
