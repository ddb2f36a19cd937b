import { extractParentSlug } from '@/model/fields/fieldAddress';
import { mergeRules } from '@/model/reports/mergeSettings';
import type { SortRuleModel } from '@/model/reports/SortRuleModel';
import { getStores } from '@/stores/getStores';
import { useSolutionIdContext } from '@/stores/SolutionIdContext';
import { changeWindow, useChangeReport } from './useChangeReport';
import { hasField, MAX_SORT_LENGTH } from './viewControls';

/** Saves the current report's group levels. */
export function useUpdateGroup() {
  const { applicationId } = useSolutionIdContext();
  const changeReport = useChangeReport();
  const isShown = ({ field }: SortRuleModel) =>
    !getStores().applicationListStore.getField(applicationId, extractParentSlug(field))?.params.hidden;
  return {
    /**
     * Saves what this member changed. Rejects when the request fails.
     *
     * @param opened the report's levels when the editor opened
     */
    updateGroup: (opened: SortRuleModel[], edited: SortRuleModel[]): Promise<void> =>
      changeReport(
        changeWindow('groupbyWindow', ({ group = [] }) => {
          const levels = mergeRules(opened, edited, group).filter(({ field }) =>
            hasField(applicationId, field),
          );
          // Levels on hidden fields group nothing, and no editor shows them: they must not push out another one.
          const kept = levels.length > MAX_SORT_LENGTH ? levels.filter(isShown) : levels;
          return { group: kept.slice(0, MAX_SORT_LENGTH) };
        }),
      ),
  };
}
