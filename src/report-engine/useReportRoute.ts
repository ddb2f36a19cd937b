import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { useContext } from 'react';
import { useSolutionIdContext, type SolutionIdContextValue } from '@/stores/SolutionIdContext';

interface ReportRouteParams {
  /** The report that a link or a list of reports opens. */
  reportId?: string;
  routeID?: string;
  plenxContext?: SolutionIdContextValue;
}

/** What the route says about the report to show, and how it learns of another choice. */
export function useReportRoute() {
  const navigation = useContext(NavigationContext);
  const params: ReportRouteParams | undefined = useContext(NavigationRouteContext)?.params;
  const plenxContext = useSolutionIdContext();
  return {
    wantedReportId: params?.reportId || params?.routeID,

    /**
     * Once the member has chosen, the report that the route was opened with no longer counts. Sheets take
     * their context from the route, so it follows.
     */
    noteChoice(choice: Partial<Pick<SolutionIdContextValue, 'applicationId' | 'reportId'>>) {
      const context = params?.plenxContext && { plenxContext: { ...plenxContext, ...choice } };
      if (!context && !params?.reportId && !params?.routeID) return;
      navigation?.setParams({ reportId: undefined, routeID: undefined, ...context });
    },
  };
}
