import type { ReportView } from '@/model/reports/ReportView';
import { useSolutionIdContext } from '@/stores/SolutionIdContext';
import { useStores } from '@/stores/useStores';

/** The kind of view that the cell stands in. Call it inside an observer. */
export function useReportView(): ReportView {
  const { reportId } = useSolutionIdContext();
  return useStores().reportStore.getReportView(reportId);
}
