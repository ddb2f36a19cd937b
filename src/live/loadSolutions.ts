import type { AlertOption } from '@/api/api';
import { SolutionService } from '@/api/SolutionService';
import type { SolutionModel } from '@/model/solutions/SolutionModel';
import { getStores } from '@/stores/getStores';
import { loadBeneathPushes } from './loadBeneathPushes';
import { WebsocketType } from './WebSocketMessage';

/** Loads the solutions that the member may see. */
export async function loadSolutions(
  alerts?: AlertOption,
  store: (solutions: SolutionModel[]) => void = getStores().solutionListStore.setSolutions,
): Promise<void> {
  await loadBeneathPushes([WebsocketType.solution], () => SolutionService.getSolutions(alerts), store);
}

/** The same after a reconnect. A solution that is not listed any more may be open: its screen has to say so. */
export function loadSolutionsAgain(alerts?: AlertOption): Promise<void> {
  const { solutionListStore } = getStores();
  // As they are now: the answer may lack one that is created in the meantime.
  const { solutions: held } = solutionListStore;
  return loadSolutions(alerts, (solutions) => {
    const ids = new Set(solutions.map(({ id }) => id));
    const lost = held
      .filter(({ id }) => !ids.has(id))
      .map((solution) =>
        solution.delete_date
          ? solution
          : { ...solution, delete_date: new Date().toISOString(), access_removed_by: null },
      );
    solutionListStore.setSolutions([...solutions, ...lost]);
  });
}
