/*
 * Builds complete reports from the little that a caller knows. newReport lays the known values
 * over the defaults and gives the report a new id, without storing it; defaultReportOf uses it for
 * the first view of an application. The settings of a view come from defaultState, a map's from a
 * constant that is copied for each report.
 */
import { newId } from '../data/ids.ts';
import type { Application, JsonObject, Report } from '../data/types.ts';

/** The default settings of a report. */
export function defaultState(visibleFields: string[]): JsonObject {
  // A new object for each call, so reports never share settings that one of them might change.
  return {
    filterWindow: { opened: false, new_filters: { operator: 'and', conditions: [] } },
    fieldsWindow: { visibleFields, fixedFieldsCount: 1, columnsWidth: {}, collapsed: [] },
    aggregates: {},
    coverWindow: null,
    sortWindow: { sort: [], customSortApplied: false, customSortEnabled: false, customSortIds: [] },
    groupbyWindow: { collapsed: {}, group: [], maxGroupsCount: 0 },
    spotlightWindow: { spotlights: [] },
    cardSizeWindow: { size: 's' },
    rowSizeWindow: { size: 'compact', previousSize: null },
    stackByWindow: { columnFieldSlug: null, swimlaneFieldSlug: null, opened: false },
    locationByWindow: { selectedFieldSlug: null },
    calendarFieldsWindow: {
      fields: [],
      viewDates: { start: null, end: null },
      showRecordsList: false,
      viewType: 'dayGridMonth',
      viewDate: null,
    },
    editRecordVersion: '1',
  };
}

const mapElements = ['labels', 'terrain', 'highways', 'roads', 'transit', 'poi', 'water'];
/**
 * Each list follows the order of mapElements, by index: in roadmap, labels get 1, highways 2 and
 * transit 0. Whoever adds an element there must add a level to every list here.
 */
const mapLevels = {
  roadmap: [1, 1, 2, 2, 0, 1, 2],
  satellite: [1, 1, 2, 0, 0, 0, 2],
  hybrid: [1, 1, 2, 2, 0, 0, 2],
  silver: [2, 1, 2, 2, 1, 1, 2],
  retro: [2, 1, 2, 2, 1, 1, 2],
};

/**
 * Shared by the whole module, so newReport has to clone it before a report may own it.
 */
const defaultMapState = {
  settings: {
    mapTypeId: 'roadmap',
    locationRadius: { enabled: false, meters: 0, measureUnit: 'miles' },
    locationMarker: { iconType: 'pin', iconSizeType: 'm', iconColor: '#3A86FF' },
    displayElements: Object.fromEntries(
      Object.entries(mapLevels).map(([style, levels]) => [
        style,
        Object.fromEntries(mapElements.map((element, index) => [element, levels[index]])),
      ]),
    ),
  },
  sidebarActive: false,
};

/**
 * These five must be given; other keys may be too, and they replace the defaults.
 */
type Known = Pick<Report, 'account' | 'solution' | 'application' | 'label' | 'owner'> & {
  [key: string]: unknown;
};

export function newReport(known: Known): Report {
  // Taken out so that it can be merged below: a window that is given replaces the default one
  // whole, and the others are filled in. The id comes last in the result, so a known id never
  // wins.
  const { state, ...rest } = known;
  return {
    description: null,
    view_mode: 'grid',
    order: 0,
    is_private: false,
    private_member: null,
    is_default: false,
    is_locked: false,
    parent_folder: null,
    kanban_state: { columns: [], swimlanes: [], swimlanesRecordsIds: {} },
    map_state: structuredClone(defaultMapState),
    ...rest,
    state: { ...defaultState(['title']), ...(state as JsonObject | undefined) },
    id: newId(),
  };
}

/** The default report of a new application. */
export function defaultReportOf(application: Application, owner: string) {
  const slugs = application.structure.map((field) => field.slug);
  // Sets the order of the columns, whatever the order in the structure is. Slugs that the
  // application lacks are filtered out below.
  const visible = ['title', 'comments_count', 'assigned_to', 'priority', 'status', 'due_date'];
  return newReport({
    account: application.account,
    solution: application.solution,
    application: application.id,
    label: 'Grid View Report',
    owner,
    is_default: true,
    state: defaultState(visible.filter((slug) => slugs.includes(slug))),
  });
}
