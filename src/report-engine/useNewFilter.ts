import type { FilterGroupModel } from '@/model/reports/filterTree';
import { mergeFilter } from '@/model/reports/mergeSettings';
import { Operator } from '@/model/reports/Operator';
import { useUpdateWindow } from './useUpdateWindow';

export const noFilter: FilterGroupModel = { operator: Operator.And, conditions: [] };

/** Saves the current report's filter. The filter of linked records is `useFilterNew`. */
export function useNewFilter() {
  const updateWindow = useUpdateWindow();
  return {
    /**
     * Saves what this member changed: others may have changed the filter too.
     *
     * @param opened the report's filter when the editor opened
     */
    handleOnSubmit: (opened: FilterGroupModel, edited: FilterGroupModel) =>
      void updateWindow('filterWindow', ({ new_filters: stored = noFilter }) => ({
        new_filters: mergeFilter(opened, edited, stored),
        opened: false,
      })),
  };
}
