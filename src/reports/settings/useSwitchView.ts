import type { ReportView } from '@/model/reports/ReportView';
import { navigate } from '@/navigation/navigationRef';
import { SolutionScreens } from '@/navigation/routes';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { useCloseFind } from '../header/useCloseFind';

/** Returns a function that shows the current report as another view kind, on this device, without its search. */
export function useSwitchView() {
  const { reportStore } = useStores();
  const { reportId, solutionId } = useCurrentSolution();
  const closeFind = useCloseFind();
  return (view: ReportView) => {
    closeFind();
    reportStore.setReportView(reportId, view);
    navigate(SolutionScreens.solutionView, { mainSolutionId: solutionId });
  };
}
