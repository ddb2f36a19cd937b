/*
 * Filters the stored solutions down to those a table can be moved to. Administrators get all that
 * are neither current, hidden nor deleted; others need to be among the owners, so missing
 * permissions exclude a solution.
 */
import { checkIsAdmin } from '@/model/people/memberChecks';
import type { SolutionModel } from '@/model/solutions/SolutionModel';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';

/** The other solutions that the member manages, sorted by name. */
export function useTargetSolutions(): SolutionModel[] {
  const { memberStore, solutionListStore } = useStores();
  const { solutionId } = useCurrentSolution();
  const { currentMemberId, memberRole } = memberStore;
  const isAdmin = checkIsAdmin(memberRole);
  // `filter` creates a new array, so sorting leaves the store's order untouched.
  return solutionListStore.solutions
    .filter(
      ({ id, hidden, delete_date: deleteDate, permissions }) =>
        id !== solutionId &&
        !hidden &&
        !deleteDate &&
        (isAdmin || permissions?.owners?.includes(currentMemberId)),
    )
    .sort((a, b) => (a.name < b.name ? -1 : a.name > b.name ? 1 : 0));
}
