import { useEffect, useMemo } from 'react';
import { findFieldByAddress } from '@/model/reports/filterFields';
import { getUnwrappedGroupConditions } from '@/model/reports/filterTree';
import { FeatureFlag } from '@/platform/configCat';
import { useFeatureFlag } from '@/platform/useFeatureFlag';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { getRecordsLimit } from './getRecordsLimit';
import { createRecordFilter } from './pipeline/createRecordFilter';
import { createRecordOrder } from './pipeline/createRecordOrder';
import { compileFilter } from './pipeline/filterRecords';
import { createRecordFind } from './pipeline/findRecords';
import type { Records } from './pipeline/keepBeside';
import { getReportOrder, viewOrders } from './pipeline/orderRecords';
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
  const { currentReport, currentApplication, isModuleMode, reportId, widgetParams } = useCurrentSolution();
  // Preloads the flag, which is read when the records of the next settings change are merged.
  useFeatureFlag(FeatureFlag.FilterOnOurSideEnabled, false);
  const { structure } = currentApplication;
  const filter = currentReport.state?.filterWindow?.new_filters;
  const sortWindow = currentReport.state?.sortWindow;

  const filterContext = useRecordContext(
    getUnwrappedGroupConditions(filter?.conditions ?? []).map(({ field }) =>
      findFieldByAddress(field, structure),
    ),
  );
  const filterRecords = useMemo(() => {
    const test = filter && compileFilter(filter, filterContext);
    return test ? createRecordFilter(test) : keepAll;
  }, [filter, filterContext]);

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

/** The records that match the search; highlights the matching cells. */
export function useFoundRecords(records: Records): Records {
  const { applicationListStore, findRecordStore, highlightedFieldsStore } = useStores();
  const { applicationId, reportId } = useCurrentSolution();
  const query = findRecordStore.getFindQuery(reportId);
  const fields = applicationListStore.visibleItems(applicationId, reportId);
  const context = useRecordContext(query ? fields : []);
  const { find, getMarks } = useMemo(() => createRecordFind(fields, context), [fields, context]);
  const found = useMemo(() => find(records, query), [find, records, query]);

  useEffect(() => {
    if (query) highlightedFieldsStore.set(reportId, getMarks(found));
  }, [highlightedFieldsStore, reportId, query, getMarks, found]);
  return found;
}
