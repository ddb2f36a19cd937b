import { findFieldByAddress } from '@/model/reports/filterFields';
import { formatFilterToApiView } from '@/model/reports/filterForm';
import type { FilterGroupModel } from '@/model/reports/filterTree';
import { mergeFilter } from '@/model/reports/mergeSettings';
import { Operator } from '@/model/reports/Operator';
import { pruneConditions } from '@/model/reports/removeFieldSlugFromReport';
import { getStores } from '@/stores/getStores';
import { useSolutionIdContext } from '@/stores/SolutionIdContext';
import { changeWindow, useChangeReport } from './useChangeReport';
import { keepKnownConditions } from './viewControls';

/** The filter without the conditions that its editor does not show. */
function getShownFilter(applicationId: string, filter: FilterGroupModel): FilterGroupModel {
  const fields = getStores().applicationListStore.sortFilterAvailableFields(applicationId);
  const shown = fields.filter(({ params }) => !params.hidden);
  const conditions = pruneConditions(filter.conditions ?? [], ({ field }) =>
    Boolean(findFieldByAddress(field, shown)),
  );
  return { ...filter, conditions };
}

export const noFilter: FilterGroupModel = { operator: Operator.And, conditions: [] };

/** Saves the current report's filter. The filter of linked records is `useFilterNew`. */
export function useNewFilter() {
  const { applicationId } = useSolutionIdContext();
  const changeReport = useChangeReport();
  return {
    /**
     * Saves what this member changed. Conditions on hidden fields stay, unless all are removed. Rejects when the request
     * fails.
     *
     * @param opened the report's filter when the editor opened
     */
    handleOnSubmit: (opened: FilterGroupModel, edited: FilterGroupModel): Promise<void> => {
      const conditions = keepKnownConditions(applicationId, edited.conditions);
      // In the editor's form: otherwise conditions with a stored field type would count as changed.
      const shown = conditions.length > 0 ? getShownFilter(applicationId, opened) : opened;
      const before = { ...shown, conditions: formatFilterToApiView(shown.conditions ?? []) };
      return changeReport(
        changeWindow('filterWindow', ({ new_filters: stored = noFilter }) => ({
          new_filters: mergeFilter(before, { ...edited, conditions }, stored),
          opened: false,
        })),
      );
    },
  };
}
