import { NavigationRouteContext } from '@react-navigation/native';
import { createContext, useContext } from 'react';

/** Which solution, application and report the views below work on. */
export interface SolutionIdContextValue {
  /** The solution screen, a report inside a dashboard widget, or the records that a widget opens. */
  mode: 'screen' | 'module' | 'drillIn';
  /** 0 on the solution screen, one more with each report inside another. */
  depth: number;
  solutionId: string;
  setSolutionId: (id: string) => void;
  /** Inside a widget, the widget's id. */
  reportId: string;
  setReportId: (id: string) => void;
  applicationId: string;
  setApplicationId: (id: string) => void;
  widgetParams?: Record<string, unknown>;
  isReportLoading: boolean;
  setIsReportLoading: (isLoading: boolean) => void;
}

export const SolutionIdContext = createContext<SolutionIdContextValue | null>(null);

const ignore = () => undefined;

export const defaultContext: SolutionIdContextValue = Object.freeze({
  mode: 'screen',
  depth: 0,
  solutionId: '',
  setSolutionId: ignore,
  reportId: '',
  setReportId: ignore,
  applicationId: '',
  setApplicationId: ignore,
  widgetParams: {},
  isReportLoading: true,
  setIsReportLoading: ignore,
});

/**
 * Sheets are screens of their own, outside the solution's provider: whoever opens one hands its context
 * on as the route parameter `plenxContext`.
 */
export function useSolutionIdContext(): SolutionIdContextValue {
  const provided = useContext(SolutionIdContext);
  // Unlike useRoute, the context may be read outside of any screen.
  const params = useContext(NavigationRouteContext)?.params as
    | { plenxContext?: SolutionIdContextValue }
    | undefined;
  return provided ?? params?.plenxContext ?? defaultContext;
}
