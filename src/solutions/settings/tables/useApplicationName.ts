import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { useName } from '@/ui/inputs/NameField';

/** The state of a table's name, which must be unique in the solution. */
export function useApplicationName(initialName: string, ownId?: string, options?: unknown) {
  const { solutionApplicationListStore } = useStores();
  const { solutionId } = useCurrentSolution();
  return useName({
    initialName,
    isTaken: (name) =>
      solutionApplicationListStore
        .appList(solutionId)
        .some((item) => item.id !== ownId && item.name === name),
    takenText: 'solutions-duplicate.unique',
    options,
  });
}
