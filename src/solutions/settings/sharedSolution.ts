/*
 * Describes one solution to the code that changes shared data: how to read the stored fields,
 * write the differences and reach the copy held in the list store.
 */
import { SolutionService } from '@/api/SolutionService';
import type { SolutionModel } from '@/model/solutions/SolutionModel';
import type { SharedThing } from '@/stores/changeStored';
import { getStores } from '@/stores/getStores';
import { getChanges } from '@/utils/getChanges';

/** @param keys what is to be changed; the rest of the solution is not loaded */
export function sharedSolution(
  solutionId: string,
  ...keys: (keyof SolutionModel)[]
): SharedThing<SolutionModel> {
  const { solutionListStore } = getStores();
  return {
    key: `solution ${solutionId}`,
    name: solutionListStore.currentSolution(solutionId).name,
    pushedAs: 'solution',
    read: () => SolutionService.getStoredSolution(solutionId, keys),
    async write(changed, stored) {
      // Permissions have their own request, which goes first; if it fails, the other fields are
      // not sent. A changed name alone makes one request, and no change makes none.
      const { permissions, ...others } = getChanges(stored, changed);
      if (permissions) await SolutionService.updatePermission(permissions, solutionId);
      if (Object.keys(others).length > 0) await SolutionService.setSolutionField(solutionId, others);
    },
    getHeld: () => solutionListStore.solutionsById.get(solutionId),
    setHeld: solutionListStore.upsertSolution,
  };
}
