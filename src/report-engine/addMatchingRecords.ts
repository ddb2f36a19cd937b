/*
 * Requests the given records by id and puts those that pass the report's filter into the records
 * of the application and into the list of the report. The request and the storing are two
 * callbacks for `loadBeneathPushes`, which also gets the check whether the answer is still wanted.
 */
import { quietly } from '@/api/api';
import { BulkService } from '@/api/BulkService';
import { completeLinkedRecords } from '@/live/completeLinkedRecords';
import { loadBeneathPushes } from '@/live/loadBeneathPushes';
import { WebsocketType } from '@/live/WebSocketMessage';
import { getStores } from '@/stores/getStores';
import { getRecordsPlace, watchLoads } from './newestLoad';
import { compileFilter } from './pipeline/filterRecords';
import type { Records } from './pipeline/keepBeside';

/** With more changed records than this, all of the report are loaded again. */
export const MOST_SINGLE_RECORDS = 100;

/** Loads records that are new or that others have changed, and adds those that the report's filter matches. */
export async function addMatchingRecords(reportId: string, ids: readonly string[], isWidget: boolean) {
  const { application: applicationId } = getStores().reportStore.getCurrentReport(reportId);
  const references = ids.map((record) => ({ application_id: applicationId, record }));
  const load = () => BulkService.fetchLinkedRecordsWithoutParams(references, quietly);
  const isWanted = watchLoads(getRecordsPlace(reportId, isWidget));
  // Reads the stores again instead of reusing what was read before the request, so the filter and
  // the fields that are current when the answer arrives decide.
  const store = (records: Records) => {
    const stores = getStores();
    const { structure } = stores.applicationListStore.getCurrentApplication(applicationId);
    const filter = stores.reportStore.getCurrentReport(reportId).state.filterWindow?.new_filters;
    const context = { applicationId, structure, stores };
    // Without a filter `matches` stays undefined, and all loaded records are taken.
    const matches = filter && compileFilter(filter, context, { judgesMissing: true });
    const matching = matches ? records.filter(matches) : records;
    stores.solutionRecordsStore.mergeRecords(applicationId, matching);
    stores.solutionRecordsStore.addRecordsForReport(reportId, matching);
    // Not awaited: the records are stored without waiting for their linked records.
    for (const record of matching) void completeLinkedRecords(applicationId, record);
  };
  await loadBeneathPushes([WebsocketType.record], load, store, isWanted);
}
