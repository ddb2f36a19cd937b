import { useState } from 'react';
import type { AppListItemModel } from '@/api/appListValidations';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { useApplications } from '@/report-engine/useApplications';
import { getStores } from '@/stores/getStores';
import { useSolutionIdContext } from '@/stores/SolutionIdContext';
import { inTurn } from '@/utils/inTurn';

/** Saves the new position of an application. */
export function useApplicationOrder() {
  const { solutionId } = useSolutionIdContext();
  const { handleDragEnd } = useApplications();
  const [failedMoves, setFailedMoves] = useState(0);

  /** @param data the applications after the move */
  const saveOrder = async (from: number, to: number, data: AppListItemModel[]) => {
    try {
      await handleDragEnd({ from, to, data });
    } catch (error) {
      setFailedMoves((count) => count + 1);
      void ErrorReportingService.captureException(error, { solutionId });
    }
  };
  return {
    /** A key for the sortable list: remounts it after a failed save, to restore the old order. */
    orderKey: failedMoves,
    saveOrder,

    /** Moves an application by one place, from where earlier moves put it: keys are pressed faster than moves are saved. */
    moveBy: (step: -1 | 1, applicationId: string) =>
      inTurn(`steps in solution ${solutionId}`, async () => {
        const applications = getStores().solutionApplicationListStore.orderedAppList(solutionId);
        const from = applications.findIndex(({ id }) => id === applicationId);
        const moved = applications[from];
        const to = from + step;
        if (!moved || !applications[to]) return;
        await saveOrder(from, to, applications.toSpliced(from, 1).toSpliced(to, 0, moved));
      }),
  };
}
