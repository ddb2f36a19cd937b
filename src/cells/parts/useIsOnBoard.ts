import { ReportView } from '@/model/reports/ReportView';
import { useSolutionIdContext } from '@/stores/SolutionIdContext';
import { useStores } from '@/stores/useStores';

function useIsInView(view: ReportView): boolean {
  const { reportId } = useSolutionIdContext();
  return useStores().reportStore.getReportView(reportId) === view;
}

/** Whether the cell is on a kanban card. */
export function useIsOnBoard(): boolean {
  return useIsInView(ReportView.kanban);
}

/** Whether the cell is in a grid. */
export function useIsOnGrid(): boolean {
  return useIsInView(ReportView.grid);
}
