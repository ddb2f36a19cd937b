import { createContext, useContext } from 'react';
import { defaultSolution, type SolutionModel } from '@/model/solutions/SolutionModel';

export interface PreviewContextValue {
  /** A draft copy of the solution, so that changes are not visible elsewhere before they are saved. */
  tempSolution: SolutionModel;
  onUpdateTempSolution: (key: 'logo_color' | 'logo_icon', value: string) => void;
  /** Saves the draft, then closes the sheet. */
  onSubmit: () => Promise<void>;
  /** Closes the sheet without a question. */
  leave: () => void;
}

export const PreviewContext = createContext<PreviewContextValue>({
  tempSolution: defaultSolution,
  onUpdateTempSolution: () => undefined,
  onSubmit: async () => undefined,
  leave: () => undefined,
});

export function usePreview(): PreviewContextValue {
  return useContext(PreviewContext);
}
