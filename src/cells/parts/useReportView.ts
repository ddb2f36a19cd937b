import type { ReportView } from '@/model/reports/ReportView';
import { useSolutionIdContext } from '@/stores/SolutionIdContext';
import { useStores } from '@/stores/useStores';

/** The view kind around the cell. */
export function useReportView(): ReportView {
  const { reportId } = useSolutionIdContext();
  return useStores().reportStore.getReportView(reportId);
}
