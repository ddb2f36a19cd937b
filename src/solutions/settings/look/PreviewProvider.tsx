import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { type ReactNode, useMemo, useState } from 'react';
import { SolutionService } from '@/api/SolutionService';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { PreviewContext, type PreviewContextValue } from './PreviewContext';

/** Holds the draft of the current solution's colour and icon, and saves it. */
export const PreviewProvider = observer(function PreviewProvider({ children }: { children: ReactNode }) {
  const navigation = useNavigation();
  const { solutionListStore } = useStores();
  const { currentSolution } = useCurrentSolution();
  const [tempSolution, setTempSolution] = useState(currentSolution);

  const value = useMemo<PreviewContextValue>(
    () => ({
      tempSolution,
      onUpdateTempSolution: (key, text) => setTempSolution((solution) => ({ ...solution, [key]: text })),
      async onSubmit() {
        const { id, logo_color, logo_icon } = tempSolution;
        try {
          // The platform replaces the whole solution: start from the stored one, to keep changes made by
          // others.
          const stored = solutionListStore.currentSolution(id);
          await SolutionService.updateSolution({ ...stored, logo_color, logo_icon });
          solutionListStore.updateSolution(id, 'logo_color', logo_color);
          solutionListStore.updateSolution(id, 'logo_icon', logo_icon);
        } catch (error) {
          void ErrorReportingService.captureException(error, { solutionId: id });
        } finally {
          navigation.goBack();
        }
      },
    }),
    [tempSolution, solutionListStore, navigation],
  );
  return <PreviewContext value={value}>{children}</PreviewContext>;
});
