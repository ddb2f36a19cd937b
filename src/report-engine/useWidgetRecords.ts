import { type AlertOption, quietly } from '@/api/api';
import type { ReportState } from '@/model/reports/ReportModel';
import { joinFilters, readWidgetFilter } from '@/model/reports/widgetFilter';
import { getStores } from '@/stores/getStores';
import { type SolutionIdContextValue, useSolutionIdContext } from '@/stores/SolutionIdContext';
import { isEqual } from '@/utils/lists';
import { addMatchingRecords, MOST_SINGLE_RECORDS } from './addMatchingRecords';
import { getRecordsLimit } from './getRecordsLimit';
import { getWidgetFilter } from './getWidgetFilter';
import { getUsedFields } from './usedFields';
import { type LoadOptions, loadRecords } from './useRecords';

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
  const saved = context.widgetParams as SavedWindows | undefined;
  // The platform sorts by the saved rules: to find the first records by other ones, all are needed.
  const isSortSaved = isEqual(state.sortWindow?.sort ?? [], saved?.sort_window?.sort ?? []);
  // It applies the limit after filtering. Without a limit, the filter widgets' part is applied here.
  const filter = joinFilters(ownFilter, limit ? getWidgetFilter(context) : undefined);
  const isFilterSaved = isEqual(filter, joinFilters(saved?.filter_window?.new_filters));
  return {
    limit: isSortSaved ? limit : undefined,
    filter: isFilterSaved ? undefined : readWidgetFilter(filter),
  };
}

/** The widget's application: a form of linked records has another one in its context. */
const getApplicationId = (reportId: string) => getStores().reportStore.getCurrentReport(reportId).application;

/** The records of the current widget: a list in a dashboard, or a drill-in. */
export function useWidgetRecords() {
  const context = useSolutionIdContext();
  const { reportId } = context;
  const load = (options: LoadOptions): Promise<void> =>
    loadRecords(getApplicationId(reportId), reportId, true, { ...createRequest(context), ...options });

  return {
    loadWidgetRecords: (alerts?: AlertOption) => load({ ...alerts }),

    /**
     * Call this after others have added or changed records that the widget does not have. Those that it has stay, because
     * the member may have just added one that is still empty.
     */
    async loadChangedRecords(ids: readonly string[]): Promise<void> {
      const isLimited = getRecordsLimit(context.widgetParams) !== undefined;
      if (isLimited || ids.length > MOST_SINGLE_RECORDS) await load({ ...quietly, isAddition: true });
      else await addMatchingRecords(reportId, ids, true);
    },
  };
}
