import type { ReportModel, ReportState } from '@/model/reports/ReportModel';
import type { WidgetParams } from '@/model/reports/WidgetModel';

/** The settings of a report that a widget keeps. */
const widgetWindows = [
  'spotlightWindow',
  'filterWindow',
  'fieldsWindow',
  'groupbyWindow',
  'sortWindow',
  'coverWindow',
] as const satisfies readonly (keyof ReportState)[];

/** The report with the changed settings, as far as widgets keep them. */
export function getUpdatedReport(report: ReportModel, changes: Partial<ReportModel>): ReportModel {
  const changed = widgetWindows.filter((name) => changes.state && name in changes.state);
  const windows = Object.fromEntries(changed.map((name) => [name, changes.state?.[name]]));
  return { ...report, state: { ...report.state, ...windows } };
}

/** The widget's parameters with the settings of its report laid over them. */
export function createWidgetParamsFromReport(
  { state }: ReportModel,
  params: WidgetParams,
  isDrillIn = false,
): WidgetParams {
  const { fieldsWindow, filterWindow } = state;
  const windows = {
    spotlight_window: state.spotlightWindow,
    // Widgets of the platform still read the older flat filter, which must then be empty.
    filter_window: isDrillIn ? filterWindow : { ...filterWindow, filter: { fields: [], operator: 'and' } },
    fields_window: {
      visible_fields: fieldsWindow?.visibleFields,
      fixed_fields_count: fieldsWindow?.fixedFieldsCount,
      columns_width: fieldsWindow?.columnsWidth,
      collapsed: fieldsWindow?.collapsed,
    },
    group_by_window: state.groupbyWindow,
    sort_window: state.sortWindow,
    cover_window: state.coverWindow,
  };
  return isDrillIn ? { ...params, drill_in: windows } : { ...params, ...windows };
}
