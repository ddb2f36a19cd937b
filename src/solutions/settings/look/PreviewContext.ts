import { createContext, useContext } from 'react';
import { defaultSolution, type SolutionModel } from '@/model/solutions/SolutionModel';

export interface PreviewContextValue {
  /** The solution as it is being edited: a copy, so that nothing shows elsewhere before it is saved. */
  tempSolution: SolutionModel;
  onUpdateTempSolution: (key: 'logo_color' | 'logo_icon', value: string) => void;
  onSubmit: () => Promise<void>;
}

export const PreviewContext = createContext<PreviewContextValue>({
  tempSolution: defaultSolution,
  onUpdateTempSolution: () => undefined,
  onSubmit: async () => undefined,
});

export function usePreview(): PreviewContextValue {
  return useContext(PreviewContext);
}
