import type { FilterGroupModel } from '@/model/reports/filterTree';
import { useUpdateWindow } from './useUpdateWindow';

/** Saves the current report's filter. The filter of linked records is `useFilterNew`. */
export function useNewFilter() {
  const updateWindow = useUpdateWindow();
  return {
    handleOnSubmit: (new_filters: FilterGroupModel) =>
      void updateWindow('filterWindow', { new_filters, opened: false }),
  };
}
