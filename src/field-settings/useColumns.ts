import { useUpdateWindow } from '@/report-engine/useUpdateWindow';
import { getStores } from '@/stores/getStores';
import { useSolutionIdContext } from '@/stores/SolutionIdContext';

/** Changes which fields the current report shows. */
export function useColumns() {
  const { reportId } = useSolutionIdContext();
  const updateWindow = useUpdateWindow();

  /** The change shows at once. Resolves when its request has ended, also when that failed. */
  return async (applicationId: string, change: (slugs: string[]) => string[]): Promise<void> => {
    // The open form may belong to a record of another table than the report.
    if (getStores().reportStore.getCurrentReport(reportId).application !== applicationId) return;
    await updateWindow('fieldsWindow', ({ visibleFields = [] }) => ({
      visibleFields: change(visibleFields),
    }));
  };
}
