import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';

/** Whether the edited table can be moved: the solution must keep at least one visible table. */
export function useIsMovable(): boolean {
  const { solutionApplicationListStore, solutionStore } = useStores();
  const { solutionId } = useCurrentSolution();
  return (
    solutionStore.editableApplication.hidden ||
    solutionApplicationListStore.activeAppList(solutionId).length > 1
  );
}
