import { useState } from 'react';
import type { AppListItemModel } from '@/api/appListValidations';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { useApplications } from '@/report-engine/useApplications';
import { useSolutionIdContext } from '@/stores/SolutionIdContext';

/** Saves where an application was put. */
export function useApplicationOrder() {
  const { solutionId } = useSolutionIdContext();
  const { handleDragEnd } = useApplications();
  const [failedMoves, setFailedMoves] = useState(0);
  return {
    /** The key of the sortable list: a new list forgets an order that was not saved. */
    orderKey: failedMoves,

    /** @param data the applications after the move */
    async saveOrder(from: number, to: number, data: AppListItemModel[]) {
      try {
        await handleDragEnd({ from, to, data });
      } catch (error) {
        setFailedMoves((count) => count + 1);
        void ErrorReportingService.captureException(error, { solutionId });
      }
    },
  };
}
