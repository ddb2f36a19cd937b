import { useEffect, useRef } from 'react';
import { isOwnRemoval, tellNoticed } from '@/stores/noticeDeleted';
import { useSolutionIdContext } from '@/stores/SolutionIdContext';
import { useStores } from '@/stores/useStores';
import { useLatest } from '@/utils/useLatest';
import { useSwitchApplication } from '../strip/useSwitchApplication';
import { useTellNoTables } from './useTellNoTables';

/**
 * When the open table is deleted by someone else, or moved to another solution, says so and switches to the first remaining
 * one, if there is one.
 */
export function useLeaveDeletedApplication() {
  const { applicationListStore, solutionApplicationListStore, solutionListStore, solutionStore } =
    useStores();
  const { applicationId, solutionId } = useSolutionIdContext();
  const switchApplication = useSwitchApplication();
  const application = applicationListStore.applications.get(applicationId);
  // The push about the move is missing if the device was disconnected: then only the table's solution has changed.
  const isElsewhere =
    application !== undefined &&
    application.solution !== solutionId &&
    solutionListStore.solutionsById.has(application.solution);
  // While another solution is open above this one, the stores have its data. This screen loads its own again on return.
  const isLoaded = !solutionStore.isLoading && solutionStore.mainSolutionId === solutionId;
  const isGone = isLoaded && applicationId !== '' && (!application || isElsewhere);
  const nextId = isGone
    ? solutionApplicationListStore.orderedAppList(solutionId).find(({ id }) => id !== applicationId)?.id
    : undefined;
  const solution = solutionListStore.solutionsById.get(solutionId);
  // Who leaves the workspace, or loses the solution as a whole, reads nothing here.
  const isEmpty =
    isGone &&
    !nextId &&
    solution !== undefined &&
    !solution.delete_date &&
    solutionApplicationListStore.dictionary.has(solutionId);
  const lastName = useRef('');
  const name = application?.name;
  useEffect(() => {
    if (name) lastName.current = name;
  }, [name]);
  const leave = useLatest((id: string) => {
    // Empty when the solution has been opened on a table that was gone already.
    if (lastName.current && !isOwnRemoval(applicationId, solutionId)) tellNoticed(lastName.current);
    void switchApplication(id);
  });
  const tellNoTables = useLatest(useTellNoTables());
  useEffect(() => {
    if (nextId) leave.current(nextId);
    else if (isEmpty) tellNoTables.current();
  }, [nextId, isEmpty, leave, tellNoTables]);
}
