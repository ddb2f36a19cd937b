import type { AlertOption } from '@/api/api';
import { extractParentSlug } from '@/model/fields/fieldAddress';
import { getUnwrappedGroupConditions } from '@/model/reports/filterTree';
import type { ReportState } from '@/model/reports/ReportModel';
import { joinFilters, readWidgetFilter } from '@/model/reports/widgetFilter';
import { getStores } from '@/stores/getStores';
import { type SolutionIdContextValue, useSolutionIdContext } from '@/stores/SolutionIdContext';
import { isEqual } from '@/utils/lists';
import { getRecordsLimit } from './getRecordsLimit';
import { getWidgetFilter } from './getWidgetFilter';
import { loadRecords } from './useRecords';

/** The fields that a report displays, and those whose values it needs to filter, sort and group. */
function getUsedFields({ fieldsWindow, filterWindow, sortWindow, groupbyWindow }: ReportState): string[] {
  const conditions = getUnwrappedGroupConditions(filterWindow?.new_filters?.conditions ?? []);
  const rules = [...conditions, ...(sortWindow?.sort ?? []), ...(groupbyWindow?.group ?? [])];
  const slugs = rules.map(({ field }) => extractParentSlug(field));
  return [...new Set([...(fieldsWindow?.visibleFields ?? []), ...slugs])];
}

/** The settings of its report that a widget stores, as far as they matter here. */
interface SavedWindows {
  sort_window?: ReportState['sortWindow'] | null;
  filter_window?: ReportState['filterWindow'] | null;
}

/** What to request for a widget, by the settings that its report has now. */
function createRequest(context: SolutionIdContextValue) {
  const { state } = getStores().reportStore.getCurrentReport(context.reportId);
  const ownFilter = state.filterWindow?.new_filters;
  if (context.mode === 'drillIn') return { filter: ownFilter, fields: getUsedFields(state) };
  const limit = getRecordsLimit(context.widgetParams);
  if (!limit) return {};
  // The platform applies the limit after filtering and sorting, by the saved settings. It accepts another filter, but to
  // find the first records by other sort rules, all are needed.
  const saved = context.widgetParams as SavedWindows;
  const isSortSaved = isEqual(state.sortWindow?.sort ?? [], saved.sort_window?.sort ?? []);
  const widgetFilter = getWidgetFilter(context);
  const isFilterSaved = !widgetFilter && isEqual(ownFilter, saved.filter_window?.new_filters);
  return {
    limit: isSortSaved ? limit : undefined,
    filter: isFilterSaved ? undefined : readWidgetFilter(joinFilters(ownFilter, widgetFilter)),
  };
}

interface Options extends AlertOption {
  /** Keeps the records that the widget has already: the member may have just added one that is still empty. */
  isAddition?: boolean;
}

/** Loads the records of the current widget: a list in a dashboard, or a drill-in. */
export function useWidgetRecords() {
  const context = useSolutionIdContext();
  return (options: Options = {}): Promise<void> =>
    loadRecords(context.applicationId, context.reportId, true, { ...createRequest(context), ...options });
}
