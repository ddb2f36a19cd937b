import type { AlertOption } from '@/api/api';
import { findNew } from '@/api/sendOnce';
import { SolutionService } from '@/api/SolutionService';
import type { SolutionModel } from '@/model/solutions/SolutionModel';
import { getStores } from '@/stores/getStores';

/** The solution that a request of this member has created although its answer was lost: see `sendOnce`. */
export async function findNewSolution(
  idsBefore: ReadonlySet<string>,
  isSent: (solution: SolutionModel) => boolean,
  alerts?: AlertOption,
): Promise<SolutionModel | undefined> {
  const { currentMemberId } = getStores().memberStore;
  const solutions = await SolutionService.getSolutionsWithOrigin(alerts);
  // The members may not have loaded yet.
  const isOwn = ({ created_by }: SolutionModel) => !currentMemberId || created_by === currentMemberId;
  return findNew(solutions, idsBefore, (solution) => isOwn(solution) && isSent(solution));
}
