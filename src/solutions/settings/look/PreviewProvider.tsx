/*
 * Keeps the entered colour and icon apart from the stored solution and hands the merged result to
 * the sheet through PreviewContext. Taps go through enter into the draft, and submitting passes
 * save to saveAndClose, which also received leave for closing. As an observer it renders again
 * when the observable solution data it reads changes.
 */
import { observer } from 'mobx-react-lite';
import { type ReactNode, useCallback } from 'react';
import { changeStored } from '@/stores/changeStored';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useConfirmLeave } from '@/ui/hooks/useConfirmLeave';
import { useEntered } from '@/ui/hooks/useEntered';
import { useSaveAndClose } from '@/ui/hooks/useSaveAndClose';
import { sharedSolution } from '../sharedSolution';
import { PreviewContext, type PreviewContextValue } from './PreviewContext';

/** Holds the draft of the current solution's colour and icon, and saves it. */
export const PreviewProvider = observer(function PreviewProvider({ children }: { children: ReactNode }) {
  const { currentSolution, solutionId } = useCurrentSolution();
  const { logo_color, logo_icon } = currentSolution;
  const { values, changes, enter, noteSent } = useEntered({ logo_color, logo_icon });
  const hasChanges = Object.keys(changes).length > 0;
  const leave = useConfirmLeave(hasChanges);
  const { saveAndClose } = useSaveAndClose(leave);

  const save = async () => {
    if (!hasChanges) return;
    noteSent();
    const thing = sharedSolution(solutionId, 'logo_color', 'logo_icon');
    // Only the changed fields are laid over the solution passed in, so after a change of colour
    // alone that solution's own icon is kept.
    await changeStored(thing, (solution) => ({ ...solution, ...changes }));
  };
  // The update function keeps its identity while enter does, which lets the memoised colour and
  // icon items skip renders.
  const value: PreviewContextValue = {
    tempSolution: { ...currentSolution, ...values },
    onUpdateTempSolution: useCallback((key, text) => enter({ [key]: text }), [enter]),
    onSubmit: () => saveAndClose(save, { solutionId }),
    leave,
  };
  return <PreviewContext value={value}>{children}</PreviewContext>;
});
