import type { DeepLinkParams } from '@/api/deepLinks';
import type { AddressValue } from '@/fields/configs/AddressFieldConfig';
import type { BottomMenu } from '@/navigation/routes';
import type { SolutionIdContextValue } from '@/stores/SolutionIdContext';

export interface SolutionViewParams {
  mainSolutionId: string;
  /** The application to open if none was used before; with `recordId`, always. */
  appId?: string;
  reportId?: string;
  reportView?: string;
  /** A report to open, from the starred items. */
  routeID?: string;
  /** A record to open above the screen. */
  recordId?: string;
  commentId?: string;
  /** Opens the solution menu, for a newly created solution. */
  openEditModal?: boolean;
  /** Collapses the application strip. */
  hideApplications?: boolean;
  /** An event that the calendar brings into view. The calendar removes the parameter after using it. */
  event?: { recordId: string; eventSlug: string };
  /** An address of a record that the map selects. The map removes the parameter after using it. */
  location?: AddressValue & { record_id: string };
  plenxContext?: SolutionIdContextValue;
}

/** The parameters of the deep link that opened the workspace. */
export interface HomeParams extends DeepLinkParams {
  /** The tab to show. */
  screen?: (typeof BottomMenu)[keyof typeof BottomMenu];
}

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    SolutionView: SolutionViewParams;
    SolutionStack: HomeParams;
    solutionAdd: undefined;
    'Template list': undefined;
    MoreNavigation: { screen: string; params?: object };
  }
}
