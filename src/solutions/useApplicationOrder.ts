import { useState } from 'react';
import type { AppListItemModel } from '@/api/appListValidations';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { useApplications } from '@/report-engine/useApplications';
import { useSolutionIdContext } from '@/stores/SolutionIdContext';

/** Saves the new position of an application. */
export function useApplicationOrder() {
  const { solutionId } = useSolutionIdContext();
  const { handleDragEnd } = useApplications();
  const [failedMoves, setFailedMoves] = useState(0);
  return {
    /** A key for the sortable list: remounts it after a failed save, to restore the old order. */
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
