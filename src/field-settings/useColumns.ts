import { useUpdateWindow } from '@/report-engine/useUpdateWindow';
import { getStores } from '@/stores/getStores';
import { useSolutionIdContext } from '@/stores/SolutionIdContext';

/** Changes which fields the current report shows. */
export function useColumns() {
  const { reportId } = useSolutionIdContext();
  const updateWindow = useUpdateWindow();

  /** Optimistic update. Resolves when the request has finished, even if it failed. */
  return async (applicationId: string, change: (slugs: string[]) => string[]): Promise<void> => {
    // The open form may belong to a record of another table than the report.
    if (getStores().reportStore.getCurrentReport(reportId).application !== applicationId) return;
    await updateWindow('fieldsWindow', ({ visibleFields = [] }) => ({
      visibleFields: change(visibleFields),
    }));
  };
}
