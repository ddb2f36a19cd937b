import { useEffect, useMemo, useReducer } from 'react';
import type { FieldModel } from '@/model/fields/FieldModel';
import { findFieldByAddress } from '@/model/reports/filterFields';
import { getUnwrappedGroupConditions } from '@/model/reports/filterTree';
import { FeatureFlag } from '@/platform/configCat';
import { useFeatureFlag } from '@/platform/useFeatureFlag';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { getRecordsLimit } from './getRecordsLimit';
import { getWidgetFilter } from './getWidgetFilter';
import { createRecordFilter } from './pipeline/createRecordFilter';
import { createRecordOrder } from './pipeline/createRecordOrder';
import { compileFilter } from './pipeline/filterRecords';
import { createRecordFind } from './pipeline/findRecords';
import type { Records } from './pipeline/keepBeside';
import { getReportOrder, viewOrders } from './pipeline/orderRecords';
import { runInSlices, startSlice } from './slices';
import { useAvailableRecords } from './useAvailableRecords';
import { useRecordContext } from './useRecordContext';

const keepAll = (records: Records) => records;

/**
 * The records that a view of the current report displays, in order: filtered, limited in widgets, and reduced
 * to the search results during a search. Each step is incremental, so a changed record costs the work of one
 * record.
 */
export function useReportRecords(view: keyof typeof viewOrders): Records {
  return useFoundRecords(useOrderedRecords(view));
}

/** The same, before the search: for views that count all records, or only mark what was found. */
export function useOrderedRecords(view: keyof typeof viewOrders): Records {
  const { currentReport, currentApplication, isModuleMode, plenxContext, reportId, widgetParams } =
    useCurrentSolution();
  // Preloads the flag, which is read when the records of the next settings change are merged.
  useFeatureFlag(FeatureFlag.FilterOnOurSideEnabled, false);
  const { structure } = currentApplication;
  const filter = currentReport.state?.filterWindow?.new_filters;
  const widgetFilter = getWidgetFilter(plenxContext);
  const sortWindow = currentReport.state?.sortWindow;

  const filterContext = useRecordContext(
    getUnwrappedGroupConditions([...(filter?.conditions ?? []), ...(widgetFilter?.conditions ?? [])]).map(
      ({ field }) => findFieldByAddress(field, structure),
    ),
  );
  const filterRecords = useMemo(() => {
    const tests = [
      filter && compileFilter(filter, filterContext),
      widgetFilter && compileFilter(widgetFilter, filterContext, { judgesMissing: true }),
    ].filter((test) => test !== undefined);
    return tests.length > 0 ? createRecordFilter((record) => tests.every((test) => test(record))) : keepAll;
  }, [filter, widgetFilter, filterContext]);

  const sortContext = useRecordContext(
    (sortWindow?.sort ?? []).map(({ field }) => findFieldByAddress(field, structure)),
  );
  const orderRecords = useMemo(
    () => createRecordOrder(getReportOrder(sortWindow, viewOrders[view], sortContext, reportId)),
    [sortWindow, view, sortContext, reportId],
  );

  const ordered = orderRecords(filterRecords(useAvailableRecords()));
  const limit = isModuleMode ? getRecordsLimit(widgetParams) : undefined;
  return useMemo(() => (limit ? ordered.slice(0, limit) : ordered), [ordered, limit]);
}

/**
 * The records that match the search; highlights the matching cells.
 *
 * @param shownField a field that the view shows whether or not it is among the report's visible fields
 */
export function useFoundRecords(records: Records, shownField?: FieldModel): Records {
  const { applicationListStore, findRecordStore, highlightedFieldsStore } = useStores();
  const { applicationId, reportId } = useCurrentSolution();
  const query = findRecordStore.getFindQuery(reportId);
  const visibleFields = applicationListStore.visibleItems(applicationId, reportId);
  const fields = useMemo(
    () => (shownField ? [...visibleFields, shownField] : visibleFields),
    [visibleFields, shownField],
  );
  const context = useRecordContext(query ? fields : []);
  const { findInSlices, getMarks } = useMemo(() => createRecordFind(fields, context), [fields, context]);
  const found = useSlices(findInSlices, records, query);

  useEffect(() => {
    if (!query) return undefined;
    return runInSlices((mayGoOn, isDue) => {
      const marks = getMarks(found, mayGoOn);
      const isComplete = marks.length === found.length;
      if (isComplete || isDue) highlightedFieldsStore.set(reportId, marks);
      return isComplete;
    });
  }, [highlightedFieldsStore, reportId, query, getMarks, found]);
  return found;
}

/** The result of a search that pauses between slices; while it runs, the matches so far are shown now and then. */
function useSlices(
  findInSlices: ReturnType<typeof createRecordFind>['findInSlices'],
  records: Records,
  query: string,
): Records {
  const [, showMore] = useReducer((count: number) => count + 1, 0);
  const { found, isComplete } = findInSlices(records, query, startSlice());

  useEffect(() => {
    if (isComplete) return undefined;
    return runInSlices((mayGoOn, isDue) => {
      const result = findInSlices(records, query, mayGoOn);
      if (result.isComplete || isDue) showMore();
      return result.isComplete;
    });
  }, [findInSlices, records, query, isComplete]);
  return found;
}
