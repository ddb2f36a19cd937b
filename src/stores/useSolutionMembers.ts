import { useMemo } from 'react';
import type { MemberModel } from '@/model/people/MemberModel';
import { filterSolutionMembers } from './memberPermissions';
import { useStores } from './useStores';

/** The members with access to a solution. They also change with its permissions and the teams. */
export function useSolutionMembers(solutionId: string): MemberModel[] {
  const { memberStore, solutionListStore } = useStores();
  const { activeAndInvitedMembers, teams } = memberStore;
  const { permissions } = solutionListStore.currentSolution(solutionId);
  return useMemo(
    () => filterSolutionMembers(solutionId, activeAndInvitedMembers),
    // oxlint-disable-next-line react/exhaustive-deps -- it takes teams and permissions from their stores
    [solutionId, activeAndInvitedMembers, teams, permissions],
  );
}
