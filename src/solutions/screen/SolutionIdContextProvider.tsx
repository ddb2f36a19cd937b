import { type ReactNode, useMemo, useState } from 'react';
import { SolutionIdContext, type SolutionIdContextValue } from '@/stores/SolutionIdContext';
import type { SolutionContentProps } from '@/ui/registers/solutionParts';

type Props = Omit<SolutionContentProps, 'children'> & { children: ReactNode };

/**
 * Provides the current solution, application and report to the views below, which can change them
 * independently of other screens.
 */
export function SolutionIdContextProvider({ children, mode, depth, widgetParams, ...initial }: Props) {
  const [solutionId, setSolutionId] = useState(initial.initialSolutionId);
  const [applicationId, setApplicationId] = useState(initial.initialApplicationId);
  const [reportId, setReportId] = useState(initial.initialReportId);
  const [isReportLoading, setIsReportLoading] = useState(initial.initialReportLoading);

  const value = useMemo<SolutionIdContextValue>(
    () => ({
      mode,
      depth,
      widgetParams,
      solutionId,
      setSolutionId,
      applicationId,
      setApplicationId,
      reportId,
      setReportId,
      isReportLoading,
      setIsReportLoading,
    }),
    [mode, depth, widgetParams, solutionId, applicationId, reportId, isReportLoading],
  );
  return <SolutionIdContext value={value}>{children}</SolutionIdContext>;
}
