import type { SolutionModel } from '@/model/solutions/SolutionModel';
import type { SolutionIdContextValue } from '@/stores/SolutionIdContext';

interface SettingsParams {
  /** The context that the sheet works in, because sheets are outside the solution screen's provider. */
  plenxContext: SolutionIdContextValue;
}

export interface EditSolutionRouteParams extends SettingsParams {
  solution: SolutionModel;
  /** Focuses the name field when the menu opens. */
  focusNameInput?: boolean;
}

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    editSolution: EditSolutionRouteParams;
    changeColorSolution: SettingsParams;
    /** The name of a table that was just added has the focus in its menu. */
    applicationsList: SettingsParams & { newApplicationId?: string };
  }
}
