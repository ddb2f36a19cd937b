import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { useContext } from 'react';
import { useSolutionIdContext, type SolutionIdContextValue } from '@/stores/SolutionIdContext';

interface ReportRouteParams {
  /** The report to open, from a link or a list of reports. */
  reportId?: string;
  routeID?: string;
  plenxContext?: SolutionIdContextValue;
}

/** The report that the route specifies, and how to update it when the member selects another one. */
export function useReportRoute() {
  const navigation = useContext(NavigationContext);
  const params: ReportRouteParams | undefined = useContext(NavigationRouteContext)?.params;
  const plenxContext = useSolutionIdContext();
  return {
    wantedReportId: params?.reportId || params?.routeID,

    /**
     * Once the member has selected a report, the one in the route's parameters is outdated. Sheets take their
     * context from the route, so update it.
     */
    noteChoice(choice: Partial<Pick<SolutionIdContextValue, 'applicationId' | 'reportId'>>) {
      const context = params?.plenxContext && { plenxContext: { ...plenxContext, ...choice } };
      if (!context && !params?.reportId && !params?.routeID) return;
      navigation?.setParams({
        reportId: undefined,
        routeID: undefined,
        ...context,
      } satisfies ReportRouteParams);
    },
  };
}
