import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';

/** Whether the edited table can leave its solution, which keeps at least one that shows. */
export function useIsMovable(): boolean {
  const { solutionApplicationListStore, solutionStore } = useStores();
  const { solutionId } = useCurrentSolution();
  return (
    solutionStore.editableApplication.hidden ||
    solutionApplicationListStore.activeAppList(solutionId).length > 1
  );
}
