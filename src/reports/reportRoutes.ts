import type { CalendarDay } from '@/fields/dates/WallClock';
import type { MapDisplayElements } from '@/model/reports/MapDisplayElements';
import type { MapModalScreen } from '@/navigation/routes';
import type { SheetParams } from '@/stores/SolutionIdContext';
import type { NewEventTime } from './calendar/getNewEventValue';

interface MapRecordParams extends SheetParams {
  /** Lists only these records. */
  recordIds?: readonly string[];
}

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
    /** All events of one day. */
    allDayEvents: SheetParams & { date: CalendarDay };
    /** Selects the date field of a record that is created in a calendar. */
    chooseFieldCalendar: SheetParams & NewEventTime;
    /** The records of a map, or its settings. */
    mapNavigator: MapRecordParams & { screen?: typeof MapModalScreen.settings };
  }

  interface NestedRouteParams {
    'Switch Report Report': SheetParams;
    'Create Report': SheetParams & { folderId?: string };
    'Report Options': SheetParams;
    'Report type': SheetParams;
    records: MapRecordParams;
    settings: SheetParams;
    markerStyle: SheetParams;
    displayElements: SheetParams;
    displayElementsState: SheetParams & { elementId: MapDisplayElements };
    locationRadius: SheetParams;
  }
}
