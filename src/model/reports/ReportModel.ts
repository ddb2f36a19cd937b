/*
 * Describes a saved report: which records it selects, how it arranges them and how each kind of
 * view presents them. A `ReportModel` carries general data and a `state` made up of windows, one
 * for each group of settings, while the kanban, map and dashboard settings sit beside that state.
 * `view_mode` names the current view but does not narrow the type of `state`, so settings of other
 * views can be present too. `defaultReport` supplies a frozen set of starting values.
 */
import { deepFreeze } from '@/utils/deepFreeze';
import type { DashboardModel } from './DashboardModel';
import type { FilterGroupModel } from './filterTree';
import type { LocationMarkerSize, LocationMarkerType } from './LocationMarker';
import { LocationRadiusMeasureUnit } from './LocationRadiusMeasureUnit';
import { displayElementsSettings, type DisplayElementsSettings } from './MapDisplayElements';
import type { MapTypes } from './MapTypes';
import { Operator } from './Operator';
import { ReportView } from './ReportView';
import type { SortRuleModel } from './SortRuleModel';
import type { SpotlightRuleModel } from './SpotlightRuleModel';

export interface FieldsWindow {
  /** Field slugs in display order. */
  visibleFields: string[];
  fixedFieldsCount?: number;
  columnsWidth?: Record<string, number>;
  collapsed?: string[];
}

export interface FilterWindow {
  /**
   * One tree of conditions, whose top level is joined by a single operator.
   */
  new_filters: FilterGroupModel;
  opened: boolean;
}

/**
 * Rule-based sorting and the dragged order are stored side by side. The list of dragged ids can be
 * null as well as empty, so check it before iterating.
 */
export interface SortWindow {
  sort: SortRuleModel[];
  customSortApplied: boolean;
  customSortEnabled: boolean;
  /** Record ids in the order set by dragging. */
  customSortIds: string[] | null;
}

export interface GroupbyWindow {
  /** The first rule is the outermost grouping. */
  group: SortRuleModel[];
  /** The keys of the collapsed groups by field slug. */
  collapsed: Record<string, string[]>;
  maxGroupsCount?: number;
}

export interface StackByWindow {
  columnFieldSlug: string | null;
  swimlaneFieldSlug: string | null;
  opened?: boolean;
}

export interface CalendarFieldColor {
  background: string;
  font: string;
}

/** A date field that a calendar shows, and the colours of its events. */
export interface CalendarFieldModel {
  slug: string;
  color: CalendarFieldColor;
}

export interface CalendarFieldsWindow {
  fields: CalendarFieldModel[];
  showRecordsList?: boolean;
  viewType?: string | null;
  viewDate?: string | null;
  /**
   * Either end can be null on its own, so a range may be open or not set at all.
   */
  viewDates?: { start: string | null; end: string | null };
}

/** Any window may be missing in what the server sends. */
export interface ReportState {
  fieldsWindow?: FieldsWindow;
  filterWindow?: FilterWindow;
  sortWindow?: SortWindow;
  groupbyWindow?: GroupbyWindow;
  spotlightWindow?: { spotlights: SpotlightRuleModel[]; opened?: boolean };
  stackByWindow?: StackByWindow;
  locationByWindow?: { selectedFieldSlug?: string | null };
  calendarFieldsWindow?: CalendarFieldsWindow;
  /** The slug of the file field that provides each card's cover image. */
  coverWindow?: string | null;
  cardSizeWindow?: { size: 's' | 'm' | 'l' };
  /**
   * `previousSize` may be missing or null; handle both before going back to it.
   */
  rowSizeWindow?: { size: RowSize; previousSize?: RowSize | null };
  /**
   * This and the next two settings have values of type unknown: code that reads them must narrow
   * the values first.
   */
  timelineFieldsWindow?: Record<string, unknown>;
  chartSettings?: Record<string, unknown>;
  aggregates?: Record<string, unknown>;
  editRecordVersion?: string;
}

/**
 * Not exported; other modules can reach it through the type of `rowSizeWindow`.
 */
type RowSize = 'compact' | 'medium' | 'large' | 'extra-large' | 'auto';

export interface LocationRadius {
  enabled: boolean;
  measureUnit: LocationRadiusMeasureUnit;
  /**
   * Can be null whatever the other two keys say: in `defaultReport` the unit is miles and no
   * distance is set. The type does not rule out an enabled radius without a distance.
   */
  meters: number | null;
}

export interface MapSettings {
  mapTypeId: MapTypes;
  locationMarker: {
    iconColor: string;
    iconSizeType: LocationMarkerSize;
    iconType: LocationMarkerType;
  };
  locationRadius: LocationRadius;
  /**
   * Holds the settings of all map types, not just the selected one, so changing `mapTypeId`
   * selects another set and overwrites nothing.
   */
  displayElements: DisplayElementsSettings;
}

/** A saved view of an application's records. */
export interface ReportModel {
  id: string;
  label: string;
  description?: string | null;
  solution: string;
  application: string;
  view_mode: ReportView;
  state: ReportState;
  kanban_state?: {
    columns?: unknown[];
    reportId?: string;
    swimlanes?: unknown[];
    swimlanesRecordsIds?: Record<string, unknown>;
  };
  /**
   * `settings` can be missing even where `map_state` is present.
   */
  map_state?: { settings?: MapSettings; sidebarActive?: boolean };
  is_private?: boolean;
  /** The member who owns a private report. */
  private_member?: string | null;
  is_default?: boolean;
  /** Changes to the settings of a locked report are not saved on the server. */
  is_locked?: boolean;
  order?: number;
  owner?: string | null;
  /**
   * In a tree of reports and folders, this key tells the two apart. A report outside any folder
   * therefore needs it there as null, not left out.
   */
  parent_folder?: string | null;
  dashboard?: DashboardModel;
}

/**
 * `satisfies` checks the literal against the model, and the cast then gives callers the plain,
 * mutable type. The compiler will thus accept writes to this frozen object, so copy each level
 * that you change. A spread of the report alone still shares `state` and its windows.
 */
export const defaultReport = deepFreeze({
  id: '',
  label: '',
  description: null,
  solution: '',
  application: '',
  view_mode: ReportView.grid,
  state: {
    fieldsWindow: { visibleFields: ['title'] },
    filterWindow: { new_filters: { conditions: [], operator: Operator.Or }, opened: false },
    sortWindow: { sort: [], customSortApplied: true, customSortEnabled: true, customSortIds: [] },
    groupbyWindow: { group: [], collapsed: {}, maxGroupsCount: 0 },
    spotlightWindow: { spotlights: [] },
    stackByWindow: { columnFieldSlug: '', opened: false, swimlaneFieldSlug: '' },
    locationByWindow: {},
    coverWindow: null,
  },
  kanban_state: { columns: [], reportId: '' },
  map_state: {
    settings: {
      locationMarker: { iconColor: '#000000', iconSizeType: 's', iconType: 'pin' },
      locationRadius: {
        enabled: false,
        measureUnit: LocationRadiusMeasureUnit.miles,
        meters: null,
      },
      mapTypeId: 'roadmap',
      displayElements: displayElementsSettings,
    },
    sidebarActive: false,
  },
  is_private: false,
  is_default: false,
  is_locked: false,
  order: 0,
  owner: '',
  parent_folder: null,
} satisfies ReportModel) as ReportModel;
