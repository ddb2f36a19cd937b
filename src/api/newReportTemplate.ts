/*
 * Builds the complete initial state of a grid report, including the settings of views that it does
 * not show yet, such as calendar, timeline, chart, map and kanban. It is a function rather than a
 * constant for two reasons: the label is translated at the time of the call, so it follows a
 * change of language, and each call returns new nested objects, so changing one template cannot
 * affect the next. Empty lists, empty objects and nulls mark what has not been chosen yet.
 */
import { i18n } from '@/i18n/i18n';

/**
 * Names the seven numbers of a map type, so that the table below stays compact. The order of the
 * arguments is all that tells them apart, and since all are numbers, the type checker cannot
 * notice two that are swapped. For example, level(1, 1, 2, 0, 0, 0, 2) for satellite gives labels
 * 1, terrain 1, highways 2, water 2, and 0 for roads, transit and poi.
 */
const level = (
  labels: number,
  terrain: number,
  highways: number,
  roads: number,
  transit: number,
  poi: number,
  water: number,
) => ({ labels, terrain, highways, roads, transit, poi, water });

/** The template for the first report of a new application, with a name in the current language. */
export const newReportTemplate = () => ({
  label: i18n.t('reports.default-label'),
  view_mode: 'grid',
  order: 0,
  state: {
    filterWindow: { opened: false, filter: { operator: 'and', fields: [] } },
    fieldsWindow: {
      visibleFields: ['title', 'comments_count', 'assigned_to', 'priority', 'status', 'due_date'],
      fixedFieldsCount: 1,
      columnsWidth: {},
      collapsed: [],
    },
    aggregates: {},
    coverWindow: null,
    sortWindow: { sort: [], customSortApplied: false, customSortEnabled: false, customSortIds: null },
    groupbyWindow: { collapsed: {}, group: [] },
    spotlightWindow: { spotlights: [] },
    cardSizeWindow: { size: 's' },
    rowSizeWindow: { size: 'compact', previousSize: null },
    stackByWindow: { columnFieldSlug: null, swimlaneFieldSlug: null },
    locationByWindow: { selectedFieldSlug: null },
    calendarFieldsWindow: {
      fields: [],
      viewDates: { start: null, end: null },
      showRecordsList: false,
      viewType: 'dayGridMonth',
      viewDate: null,
    },
    timelineFieldsWindow: {
      fields: [],
      visibleTime: { startTime: null, endTime: null },
      viewMode: 'day',
      showRecordsList: false,
      periods: [],
    },
    chartSettings: {
      sidebarActive: true,
      selectedFields: [],
      selectedChart: 'bar',
      checkedLegends: [],
      groupByField: { slug: null, nestedOption: null, additionalOption: null },
      advancedChartOptions: {
        showDataLabels: false,
        showValueAxisLabel: false,
        showCategoryAxisLabel: false,
        showXAxisLabel: false,
        showYAxisLabel: false,
        showBubbleLegend: false,
      },
      categories: [],
      drillIn: { visibleFields: null },
    },
    editRecordVersion: '1',
  },
  map_state: {
    settings: {
      mapTypeId: 'roadmap',
      locationRadius: { enabled: false, meters: 0, measureUnit: 'miles' },
      locationMarker: { iconType: 'pin', iconSizeType: 'm', iconColor: '#3A86FF' },
      displayElements: {
        roadmap: level(1, 1, 2, 2, 0, 1, 2),
        satellite: level(1, 1, 2, 0, 0, 0, 2),
        hybrid: level(1, 1, 2, 2, 0, 0, 2),
        silver: level(2, 1, 2, 2, 1, 1, 2),
        retro: level(2, 1, 2, 2, 1, 1, 2),
      },
    },
    sidebarActive: false,
  },
  kanban_state: { columns: [], swimlanes: [], swimlanesRecordsIds: {} },
});
