import { SolutionService } from '@/api/SolutionService';
import type { SolutionModel } from '@/model/solutions/SolutionModel';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { withBusy } from '@/stores/withBusy';
import { isMenuModal } from './menuModals';

/** Saves the solution's name, and provides its colour and icon. */
export function useEditSolutionModalHeader() {
  const { solutionCurrentModalStore, solutionListStore } = useStores();
  const { currentSolution, solutionId, adaptiveSolutionColor } = useCurrentSolution();

  return {
    logoColor: adaptiveSolutionColor,
    logoIcon: currentSolution.logo_icon,

    /** Sends only this value, because others may have changed the rest of the solution. */
    async onDone<Key extends keyof SolutionModel>(key: Key, value: SolutionModel[Key]): Promise<void> {
      const former = currentSolution[key];
      if (!value || value === former) return;
      await withBusy(
        async () => {
          solutionListStore.updateSolution(solutionId, key, value);
          try {
            await SolutionService.setSolutionField(solutionId, { [key]: value });
          } catch (error) {
            const isStillOwn = solutionListStore.currentSolution(solutionId)[key] === value;
            if (isStillOwn) solutionListStore.updateSolution(solutionId, key, former);
            throw error;
          }
          // The menu may have been closed in the meantime, and another sheet opened.
          if (isMenuModal(solutionCurrentModalStore.currentModal)) solutionCurrentModalStore.closeModal();
        },
        { solutionId },
      );
    },
  };
}
