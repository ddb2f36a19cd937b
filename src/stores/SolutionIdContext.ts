import { NavigationRouteContext } from '@react-navigation/native';
import { createContext, useContext } from 'react';

/** The current solution, application and report of the components below. */
export interface SolutionIdContextValue {
  /** The solution screen, a report inside a dashboard widget, or a widget's drill-in screen. */
  mode: 'screen' | 'module' | 'drillIn';
  /** The nesting level: 0 on the solution screen, one more for each report inside another. */
  depth: number;
  solutionId: string;
  setSolutionId: (id: string) => void;
  /** In a widget this is the widget's id. */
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
 * The parameters of every sheet that works on a solution. Sheets are routes of their own, outside of the solution's
 * provider, so the context is passed to them as a route parameter: `useOpenSheet` adds it.
 */
export interface SheetParams {
  plenxContext: SolutionIdContextValue;
}

export function useSolutionIdContext(): SolutionIdContextValue {
  const provided = useContext(SolutionIdContext);
  // Unlike `useRoute`, this context can be read outside of a screen.
  const params = useContext(NavigationRouteContext)?.params as Partial<SheetParams> | undefined;
  return provided ?? params?.plenxContext ?? defaultContext;
}
