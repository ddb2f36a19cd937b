import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { type ReactNode, useMemo, useState } from 'react';
import { SolutionService } from '@/api/SolutionService';
import type { SolutionModel } from '@/model/solutions/SolutionModel';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { PreviewContext, type PreviewContextValue } from './PreviewContext';

/** Holds the draft of the current solution's colour and icon, and saves it. */
export const PreviewProvider = observer(function PreviewProvider({ children }: { children: ReactNode }) {
  const navigation = useNavigation();
  const { solutionListStore } = useStores();
  const { currentSolution } = useCurrentSolution();
  const [initialSolution] = useState(currentSolution);
  /** Only what the member chose is sent, because others may have changed the rest of the solution. */
  const [changes, setChanges] = useState<Partial<Pick<SolutionModel, 'logo_color' | 'logo_icon'>>>({});
  const tempSolution = useMemo(() => ({ ...initialSolution, ...changes }), [initialSolution, changes]);

  const value = useMemo<PreviewContextValue>(
    () => ({
      tempSolution,
      onUpdateTempSolution: (key, text) => setChanges((chosen) => ({ ...chosen, [key]: text })),
      async onSubmit() {
        const { id } = tempSolution;
        try {
          if (Object.keys(changes).length > 0) {
            await SolutionService.setSolutionField(id, changes);
            solutionListStore.updateSolutionPartially(id, changes);
          }
        } catch (error) {
          void ErrorReportingService.captureException(error, { solutionId: id });
        } finally {
          navigation.goBack();
        }
      },
    }),
    [tempSolution, changes, solutionListStore, navigation],
  );
  return <PreviewContext value={value}>{children}</PreviewContext>;
});
