/*
 * Builds the body of the request that creates a report, from fixed default settings and a few
 * values that depend on existing data. The label is made unique among the reports passed in,
 * whereas the order and the private owner are read from the stores at the time of the call.
 * Nothing is stored or sent here.
 */
import { LocationRadiusMeasureUnit } from '@/model/reports/LocationRadiusMeasureUnit';
import { displayElementsSettings } from '@/model/reports/MapDisplayElements';
import { MapTypes } from '@/model/reports/MapTypes';
import { Operator } from '@/model/reports/Operator';
import { PRIVATE_FOLDER_ID } from '@/model/reports/reportFolders';
import type { MapSettings, ReportModel, ReportState } from '@/model/reports/ReportModel';
import { ReportView } from '@/model/reports/ReportView';
import { getStores } from '@/stores/getStores';
import { capitalizeFirstLetters } from '@/utils/text';

/** The default settings of a new report. */
function createReportAppInitialState(visibleFields: string[]): ReportState {
  // The objects and lists are built anew on each call, so that reports do not share settings; only
  // `visibleFields` is the caller's own list.
  return {
    filterWindow: { opened: false, new_filters: { operator: Operator.And, conditions: [] } },
    fieldsWindow: { visibleFields },
    coverWindow: null,
    sortWindow: { sort: [], customSortApplied: false, customSortEnabled: false, customSortIds: null },
    groupbyWindow: { collapsed: {}, group: [] },
    spotlightWindow: { spotlights: [] },
    cardSizeWindow: { size: 's' },
    rowSizeWindow: { size: 'compact', previousSize: 'compact' },
    stackByWindow: { columnFieldSlug: null, swimlaneFieldSlug: null },
    locationByWindow: { selectedFieldSlug: undefined },
    calendarFieldsWindow: { fields: [], showRecordsList: false, viewType: 'dayGridMonth' },
  };
}

/**
 * The map settings of a new report: a road map with the radius search off and the sidebar closed.
 * `displayElements` is the shared default object, so replace it rather than changing it in place.
 */
export function createInitialMapState(): { settings: MapSettings; sidebarActive: boolean } {
  return {
    settings: {
      mapTypeId: MapTypes.roadmap,
      locationRadius: { enabled: false, meters: 0, measureUnit: LocationRadiusMeasureUnit.miles },
      locationMarker: { iconType: 'pin', iconSizeType: 'm', iconColor: '#3A86FF' },
      displayElements: displayElementsSettings,
    },
    sidebarActive: false,
  };
}

/**
 * Tries the plain label first and then adds 1, 2 and so on until one is free. With "grid" and
 * "Grid View Report" taken, the result is "Grid View Report 1".
 */
function createLabel(type: string, reports: readonly ReportModel[]): string {
  // In English: `getReportName` translates it for each member.
  const base = `${capitalizeFirstLetters(type)} View Report`;
  const taken = new Set(reports.map((report) => report.label));
  let label = base;
  // Ends at the latest after as many steps as there are labels, since each step tries a new one.
  for (let number = 1; taken.has(label); number++) label = `${base} ${number}`;
  return label;
}

/** After the last report of the folder, or of the top level. */
function getNextOrder(folderId: string | undefined): number {
  const { privateReportsTree, publicReportsTree } = getStores().reportListStore;
  // Without a folder, the last item of the public tree counts. An empty tree gives -1 + 1, so the
  // first report gets order 0.
  if (!folderId) return (publicReportsTree.at(-1)?.order ?? -1) + 1;
  const tree = folderId === PRIVATE_FOLDER_ID ? privateReportsTree : publicReportsTree;
  // The trees hold folders and single reports side by side; `'reports' in item` makes sure that a
  // folder is found.
  const folder = tree.find((item) => item.id === folderId && 'reports' in item);
  const reports = folder && 'reports' in folder ? folder.reports : [];
  // Takes the order of the last report instead of the number of reports, which would repeat an
  // order after a deletion: with 0 and 2 left, the next is 3, not 2. An empty or unknown folder
  // starts at 0.
  return (reports.at(-1)?.order ?? -1) + 1;
}

/** The request body for a new report; the platform assigns the id. */
export function createReportTemplate(
  solutionId: string,
  applicationId: string,
  /** The view kind, which the default label contains. */
  type: string,
  /** The existing reports, whose labels must not be reused. */
  reports: readonly ReportModel[],
  viewMode: ReportView = ReportView.grid,
  visibleFields: string[] = ['title'],
  folderId?: string,
): Omit<ReportModel, 'id'> {
  // The private folder exists only on the client side of this request: its id is replaced by a
  // null parent and the current member's id.
  const isPrivate = folderId === PRIVATE_FOLDER_ID;
  return {
    solution: solutionId,
    application: applicationId,
    label: createLabel(type, reports),
    view_mode: viewMode,
    order: getNextOrder(folderId),
    state: createReportAppInitialState(visibleFields),
    map_state: createInitialMapState(),
    parent_folder: isPrivate ? null : folderId,
    private_member: isPrivate ? getStores().memberStore.currentMemberId : undefined,
  };
}
