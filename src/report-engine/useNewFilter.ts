import { formatFilterToApiView } from '@/model/reports/filterForm';
import type { FilterGroupModel } from '@/model/reports/filterTree';
import { mergeFilter } from '@/model/reports/mergeSettings';
import { Operator } from '@/model/reports/Operator';
import { useSolutionIdContext } from '@/stores/SolutionIdContext';
import { changeWindow, useChangeReport } from './useChangeReport';
import { keepKnownConditions } from './viewControls';

export const noFilter: FilterGroupModel = { operator: Operator.And, conditions: [] };

/** Saves the current report's filter. The filter of linked records is `useFilterNew`. */
export function useNewFilter() {
  const { applicationId } = useSolutionIdContext();
  const changeReport = useChangeReport();
  return {
    /**
     * Saves what this member changed. Rejects when the request fails.
     *
     * @param opened the report's filter when the editor opened
     */
    handleOnSubmit: (opened: FilterGroupModel, edited: FilterGroupModel): Promise<void> => {
      const conditions = keepKnownConditions(applicationId, edited.conditions);
      // In the editor's form: otherwise conditions with a stored field type would count as changed.
      const before = { ...opened, conditions: formatFilterToApiView(opened.conditions ?? []) };
      return changeReport(
        changeWindow('filterWindow', ({ new_filters: stored = noFilter }) => ({
          new_filters: mergeFilter(before, { ...edited, conditions }, stored),
          opened: false,
        })),
      );
    },
  };
}
