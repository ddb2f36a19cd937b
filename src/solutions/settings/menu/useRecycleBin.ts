import { SolutionService } from '@/api/SolutionService';
import { useStores } from '@/stores/useStores';

export function useRecycleBin() {
  const { solutionListStore } = useStores();
  return {
    /** The solution stays in the store with its deletion date, by which lists filter it out. */
    async deleteSolutionToRecycleBin(solutionId: string): Promise<void> {
      const deleted = await SolutionService.deleteSolutionToRecycleBinById(solutionId);
      solutionListStore.upsertSolution(
        deleted ?? {
          ...solutionListStore.currentSolution(solutionId),
          delete_date: new Date().toISOString(),
        },
      );
    },
  };
}
