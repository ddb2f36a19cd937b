/*
 * Saves an edited filter tree in the report's `filterWindow`, with `opened` set to false in the
 * same update.
 */
import type { FilterGroupModel } from '@/model/reports/filterTree';
import { useUpdateWindow } from './useUpdateWindow';

export function useNewFilter() {
  const updateWindow = useUpdateWindow();
  return {
    handleOnSubmit: (new_filters: FilterGroupModel) =>
      updateWindow('filterWindow', { new_filters, opened: false }),
  };
}
