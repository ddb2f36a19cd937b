import { useUpdateWindow } from '@/report-engine/useUpdateWindow';
import { getStores } from '@/stores/getStores';
import { useSolutionIdContext } from '@/stores/SolutionIdContext';
import { keepColumns } from './keepColumns';

/** Adds columns to the current report. */
export function useColumns() {
  const { reportId } = useSolutionIdContext();
  const updateWindow = useUpdateWindow();

  /** Optimistic update. Resolves when the request has finished, even if it failed. */
  return async (applicationId: string, add: (slugs: string[]) => string[]): Promise<void> => {
    // The open form may belong to a record of another table than the report.
    if (getStores().reportStore.getCurrentReport(reportId).application !== applicationId) return;
    const save = () =>
      updateWindow('fieldsWindow', ({ visibleFields = [] }) => ({ visibleFields: add(visibleFields) }));
    await save();
    keepColumns(reportId, add([]), () => void save());
  };
}
