import { reportRepairs } from '@/api/reportRepairs';
import type { FilterGroupModel } from '@/model/reports/filterTree';
import { Operator } from '@/model/reports/Operator';
import { defaultReport, type ReportModel } from '@/model/reports/ReportModel';
import type { ReportView } from '@/model/reports/ReportView';
import type { SortRuleModel } from '@/model/reports/SortRuleModel';
import type { SpotlightRuleModel } from '@/model/reports/SpotlightRuleModel';
import { readWidgetFilter, type WidgetFilter } from '@/model/reports/widgetFilter';

/** The settings ("windows") of a report, in the format that widgets store. */
interface WidgetWindows {
  fields_window?: {
    visible_fields?: string[] | null;
    fixed_fields_count?: number | null;
    columns_width?: Record<string, number> | null;
    collapsed?: string[] | null;
  } | null;
  group_by_window?: {
    group?: SortRuleModel[] | null;
    collapsed?: Record<string, string[]> | null;
    maxGroupsCount?: number | null;
  } | null;
  sort_window?: { sort?: SortRuleModel[] | null } | null;
  spotlight_window?: { spotlights?: SpotlightRuleModel[] | null } | null;
  cover_window?: string | null;
}

/** The parameters of a widget that shows records; all are optional. */
export interface RecordsWidgetParams extends WidgetWindows {
  view_type?: ReportView;
  display_options?: { records_limit?: { enabled?: boolean; limit?: number } | null } | null;
  filter_window?: { new_filters?: FilterGroupModel | null } | null;
  /** In a drill-in: the filter for the value that was pressed. */
  filter?: WidgetFilter | null;
  /** The settings of the drill-in report. */
  drill_in?: WidgetWindows | null;
}

interface Arguments {
  initialSolutionId: string;
  initialReportId: string;
  initialApplicationId: string;
  params: RecordsWidgetParams;
  isDrillInMode: boolean;
}

/** Creates the report of a widget. It is locked, because its settings can be saved only with the widget. */
export function createReportFromWidgetParams({
  initialSolutionId,
  initialReportId,
  initialApplicationId,
  params,
  isDrillInMode,
}: Arguments): ReportModel {
  const windows: WidgetWindows = (isDrillInMode ? params.drill_in : params) ?? {};
  const { cover_window, fields_window, group_by_window, sort_window, spotlight_window } = windows;
  const report: ReportModel = {
    ...defaultReport,
    id: initialReportId,
    solution: initialSolutionId,
    application: initialApplicationId,
    view_mode: params.view_type ?? defaultReport.view_mode,
    kanban_state: {},
    map_state: {},
    is_locked: true,
    state: {
      ...defaultReport.state,
      fieldsWindow: {
        visibleFields: fields_window?.visible_fields ?? ['title'],
        fixedFieldsCount: fields_window?.fixed_fields_count ?? 0,
        columnsWidth: fields_window?.columns_width ?? {},
        collapsed: fields_window?.collapsed ?? [],
      },
      groupbyWindow: {
        group: group_by_window?.group ?? [],
        collapsed: group_by_window?.collapsed ?? {},
        maxGroupsCount: group_by_window?.maxGroupsCount ?? 0,
      },
      sortWindow: {
        sort: sort_window?.sort ?? [],
        customSortIds: null,
        customSortApplied: false,
        customSortEnabled: false,
      },
      spotlightWindow: { spotlights: spotlight_window?.spotlights ?? [] },
      filterWindow: { opened: false, new_filters: createFilters(params, isDrillInMode) },
      coverWindow: cover_window ?? null,
    },
  };
  // The settings in a widget are not checked when it arrives.
  return reportRepairs.item(report) ?? report;
}

function createFilters(params: RecordsWidgetParams, isDrillInMode: boolean): FilterGroupModel {
  if (isDrillInMode && 'filter' in params) {
    return readWidgetFilter(params.filter);
  }
  return params.filter_window?.new_filters ?? { operator: Operator.Or, conditions: [] };
}
