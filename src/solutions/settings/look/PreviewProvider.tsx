import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { type ReactNode, useCallback } from 'react';
import { changeStored } from '@/stores/changeStored';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useEntered } from '@/ui/hooks/useEntered';
import { useSaveAndClose } from '@/ui/hooks/useSaveAndClose';
import { sharedSolution } from '../sharedSolution';
import { PreviewContext, type PreviewContextValue } from './PreviewContext';

/** Holds the draft of the current solution's colour and icon, and saves it. */
export const PreviewProvider = observer(function PreviewProvider({ children }: { children: ReactNode }) {
  const navigation = useNavigation();
  const { currentSolution, solutionId } = useCurrentSolution();
  const { logo_color, logo_icon } = currentSolution;
  const { values, changes, enter } = useEntered({ logo_color, logo_icon });
  const { isSaving, saveAndClose } = useSaveAndClose(() => {
    if (navigation.isFocused()) navigation.goBack();
  });

  const save = async () => {
    if (Object.keys(changes).length === 0) return;
    const thing = sharedSolution(solutionId, 'logo_color', 'logo_icon');
    await changeStored(thing, (solution) => ({ ...solution, ...changes }));
  };
  const value: PreviewContextValue = {
    tempSolution: { ...currentSolution, ...values },
    onUpdateTempSolution: useCallback((key, text) => enter({ [key]: text }), [enter]),
    onSubmit: () => saveAndClose(save, { solutionId }),
    isSaving,
  };
  return <PreviewContext value={value}>{children}</PreviewContext>;
});
