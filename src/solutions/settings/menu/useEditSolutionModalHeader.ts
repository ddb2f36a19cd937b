import type { SolutionModel } from '@/model/solutions/SolutionModel';
import { changeStored } from '@/stores/changeStored';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { sharedSolution } from '../sharedSolution';

/** Saves the solution's name, and provides its colour and icon. */
export function useEditSolutionModalHeader() {
  const { currentSolution, solutionId, adaptiveSolutionColor } = useCurrentSolution();
  return {
    logoColor: adaptiveSolutionColor,
    logoIcon: currentSolution.logo_icon,

    /** Does nothing without a value. Rejects when it fails. */
    async onDone<Key extends keyof SolutionModel>(key: Key, value?: SolutionModel[Key]): Promise<void> {
      if (!value) return;
      await changeStored(sharedSolution(solutionId, key), (solution) => ({ ...solution, [key]: value }));
    },
  };
}
