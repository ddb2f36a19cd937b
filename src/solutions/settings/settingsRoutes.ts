import type { SolutionModel } from '@/model/solutions/SolutionModel';
import type { SolutionIdContextValue } from '@/stores/SolutionIdContext';

interface SettingsParams {
  /** What the sheet works on: sheets lie outside the solution screen. */
  plenxContext: SolutionIdContextValue;
}

export interface EditSolutionRouteParams extends SettingsParams {
  solution: SolutionModel;
  /** Opens the menu with the cursor in the name. */
  focusNameInput?: boolean;
}

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    editSolution: EditSolutionRouteParams;
    changeColorSolution: SettingsParams;
    applicationsList: SettingsParams;
  }
}
