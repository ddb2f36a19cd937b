import { findFieldByAddress } from '@/model/reports/filterFields';
import { getUnwrappedGroupConditions } from '@/model/reports/filterTree';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { isUnfinished } from './filterConditions';
import { getWidgetFilter } from './getWidgetFilter';

/** Whether the current report, or a filter widget beside it, has conditions in force that can hide records. */
export function useIsFiltered(): boolean {
  const { currentApplication, currentReport, plenxContext } = useCurrentSolution();
  const filters = [currentReport.state?.filterWindow?.new_filters, getWidgetFilter(plenxContext)];
  return getUnwrappedGroupConditions(filters.flatMap((filter) => filter?.conditions ?? [])).some(
    (condition) => {
      const field = findFieldByAddress(condition.field, currentApplication.structure);
      return field !== undefined && !isUnfinished(condition, field);
    },
  );
}
