import type { ReportModel, ReportState } from '@/model/reports/ReportModel';
import type { WidgetParams } from '@/model/reports/WidgetModel';

/** The report settings that a widget stores. */
const widgetWindows = [
  'spotlightWindow',
  'filterWindow',
  'fieldsWindow',
  'groupbyWindow',
  'sortWindow',
  'coverWindow',
] as const satisfies readonly (keyof ReportState)[];

/** The report with the changed settings, limited to those that widgets store. */
export function getUpdatedReport(report: ReportModel, changes: Partial<ReportModel>): ReportModel {
  const changed = widgetWindows.filter((name) => changes.state && name in changes.state);
  const windows = Object.fromEntries(changed.map((name) => [name, changes.state?.[name]]));
  return { ...report, state: { ...report.state, ...windows } };
}

/** The widget's parameters, updated with the settings of its report. */
export function createWidgetParamsFromReport(
  { state }: ReportModel,
  params: WidgetParams,
  isDrillIn = false,
): WidgetParams {
  const { fieldsWindow, filterWindow } = state;
  const windows = {
    spotlight_window: state.spotlightWindow,
    // The platform's widgets still read the old flat filter, which must be empty.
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
