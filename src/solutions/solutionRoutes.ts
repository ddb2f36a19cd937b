import type { DeepLinkParams } from '@/api/deepLinks';
import type { SolutionIdContextValue } from '@/stores/SolutionIdContext';

export interface SolutionViewParams {
  mainSolutionId: string;
  /** The application to open when none is remembered, or in any case together with `recordId`. */
  appId?: string;
  reportId?: string;
  reportView?: string;
  /** A report to open, from the starred items. */
  routeID?: string;
  /** A record to open over the screen. */
  recordId?: string;
  commentId?: string;
  /** Opens the solution menu over the screen, for a solution that was just created. */
  openEditModal?: boolean;
  /** Folds the application strip away. */
  hideApplications?: boolean;
  plenxContext?: SolutionIdContextValue;
}

/** The home tabs open with the parameters of the link that led to the workspace. */
export type HomeParams = Partial<DeepLinkParams>;

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    SolutionView: SolutionViewParams;
    SolutionStack: HomeParams;
  }
}
