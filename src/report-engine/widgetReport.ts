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

/** The widget's parameters, updated with the settings of its report, or with those of them that have changed. */
export function createWidgetParamsFromReport(
  { state }: ReportModel,
  params: WidgetParams,
  isDrillIn = false,
  changed: readonly string[] = widgetWindows,
): WidgetParams {
  const { fieldsWindow, filterWindow } = state;
  const windows: Record<(typeof widgetWindows)[number], object> = {
    spotlightWindow: { spotlight_window: state.spotlightWindow },
    filterWindow: {
      // The platform's widgets still read the old flat filter, which must be empty.
      filter_window: isDrillIn ? filterWindow : { ...filterWindow, filter: { fields: [], operator: 'and' } },
    },
    fieldsWindow: {
      fields_window: {
        visible_fields: fieldsWindow?.visibleFields,
        fixed_fields_count: fieldsWindow?.fixedFieldsCount,
        columns_width: fieldsWindow?.columnsWidth,
        collapsed: fieldsWindow?.collapsed,
      },
    },
    groupbyWindow: { group_by_window: state.groupbyWindow },
    sortWindow: { sort_window: state.sortWindow },
    coverWindow: { cover_window: state.coverWindow },
  };
  const settings = Object.assign(
    {},
    ...widgetWindows.filter((name) => changed.includes(name)).map((name) => windows[name]),
  ) as object;
  return isDrillIn
    ? { ...params, drill_in: { ...(params.drill_in as object), ...settings } }
    : { ...params, ...settings };
}
