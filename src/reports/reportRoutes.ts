import type { SheetParams } from '@/stores/SolutionIdContext';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    SwitchReport: SheetParams;
    reportMenu: SheetParams;
    reportSettings: SheetParams & {
      /** Whether the settings offer another kind of view. */
      shouldAllowViewChanges?: boolean;
    };
    Views: SheetParams;
    kanbanColumn: SheetParams;
    Column: SheetParams;
    fieldsToDisplayCoverImage: SheetParams;
    Spotlight: SheetParams;
    cardSizeModal: SheetParams;
    rowSizeModal: SheetParams;
    /** The records of a calendar. */
    recordListing: SheetParams;
    mapNavigator: SheetParams;
  }

  interface NestedRouteParams {
    'Switch Report Report': SheetParams;
    'Create Report': SheetParams & { folderId?: string };
    'Report Options': SheetParams;
    'Report type': SheetParams;
  }
}
