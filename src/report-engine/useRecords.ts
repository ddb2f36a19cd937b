/*
 * Fetches a report's records and puts them into the shared stores. Each load first registers for
 * its place, then hands the request, the storing step and the check for a newer load to
 * loadBeneathPushes. The settings are read before the request and noted with the stored records,
 * so that a change made in between can be detected and the records of a full report requested
 * again. The hook wraps this for components and adds a separate request for the records that
 * linked-record groups refer to.
 */
import type { AlertOption } from '@/api/api';
import { BulkService } from '@/api/BulkService';
import { type RecordsForReport, RecordService } from '@/api/RecordService';
import { setAvailableLimits } from '@/fields/fieldLimits';
import { flatList, plainText } from '@/fields/readValue';
import { heldReport } from '@/live/heldReport';
import { loadBeneathPushes } from '@/live/loadBeneathPushes';
import { WebsocketType } from '@/live/WebSocketMessage';
import { FieldType } from '@/model/fields/FieldType';
import type { RecordModel } from '@/model/records/RecordModel';
import type { FilterGroupModel } from '@/model/reports/filterTree';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { getConfirmed } from '@/stores/changeStored';
import { getStores } from '@/stores/getStores';
import { useSolutionIdContext } from '@/stores/SolutionIdContext';
import {
  findMatchedSettings,
  hasChangedSince,
  noteLoadedSettings,
  readSnapshot,
  runRequestRecordsForReportSwitch,
} from './filterSwitch';
import { getRecordsPlace, startLoad } from './newestLoad';
import type { Records } from './pipeline/keepBeside';

/**
 * Everything except isAddition is spread into the request as it stands, so an option added here
 * also reaches fetchRecordsForReport.
 */
export interface LoadOptions extends AlertOption {
  limit?: number;
  filter?: FilterGroupModel;
  fields?: string[];
  /** Keeps the records that the report has already. */
  isAddition?: boolean;
}

/** Loads the records of a report, or of a widget's report, into the stores. */
export async function loadRecords(
  applicationId: string,
  reportId: string,
  isWidget: boolean,
  { isAddition = false, ...request }: LoadOptions,
): Promise<void> {
  // Runs before the first await, so that loads rank by when they were called and not by when their
  // answers arrive.
  const isNewest = startLoad(getRecordsPlace(reportId, isWidget));
  // Read before the request starts: settings that change while it is under way must not be noted
  // as those of its answer.
  const settings = readSnapshot(reportId);
  // The request of a widget says what the member has changed here.
  const saved = isWidget ? settings : readSnapshot(reportId, getConfirmed(heldReport(reportId)));
  const load = () => RecordService.fetchRecordsForReport({ applicationId, reportId, ...request });
  const store = (answer: RecordsForReport) => {
    const { recordStore, solutionRecordsStore } = getStores();
    recordStore.addRelatedRecords(answer.related_records, applicationId);
    // Several widgets of one application share its records.
    const isShared = isWidget && solutionRecordsStore.recordMaps.has(applicationId);
    // Replacing would drop what other widgets still list: if one has stored records 1 and 2 and
    // this answer brings 2 and 3, record 1 has to stay.
    if (isShared) solutionRecordsStore.mergeRecords(applicationId, answer.records);
    else solutionRecordsStore.setRecords(applicationId, answer.records);
    // The report's own list is kept apart from the application's records above, so a merge there
    // does not put another widget's records into this report.
    if (isAddition) solutionRecordsStore.addRecordsForReport(reportId, answer.records);
    else solutionRecordsStore.setRecordsForReport(reportId, answer.records);
    // Comes last, so that settings count as loaded only once their records are in the stores.
    noteLoadedSettings(reportId, findMatchedSettings(applicationId, reportId, saved, settings));
  };
  // Only those who add fields need the limits: the records do not wait for them.
  setAvailableLimits(applicationId, isWidget).catch((error: unknown) =>
    ErrorReportingService.captureException(error, { applicationId }),
  );
  await loadBeneathPushes([WebsocketType.record], load, store, isNewest);
  // Covers a change of settings during the request. An outdated load leaves this to the newer one,
  // and a widget does not repeat its request here.
  if (!isWidget && isNewest() && hasChangedSince(applicationId, reportId)) {
    await runRequestRecordsForReportSwitch(applicationId, undefined, reportId);
  }
}

/** Loads the records of a report. */
export function useRecords() {
  // Any mode other than 'screen' makes setApplicationDataInit load as a widget.
  const { mode, reportId: currentReportId } = useSolutionIdContext();

  return {
    /** Limit, filter and fields default to the report's own settings. */
    setApplicationDataInit: (
      applicationId: string,
      reportId: string,
      limit?: number,
      filter?: FilterGroupModel,
      fields?: string[],
    ): Promise<void> => loadRecords(applicationId, reportId, mode !== 'screen', { limit, filter, fields }),

    /** The records, by id, whose titles the current report's linked-record groups need. */
    async fetchBulkRecords(
      records: Records,
      applicationId: string,
    ): Promise<Record<string, RecordModel> | undefined> {
      const { applicationListStore, reportStore, solutionTemplateStore } = getStores();
      const { groupbyWindow } = reportStore.getCurrentReport(currentReportId).state ?? {};
      // Gives one reference for each distinct id in a group: records that link to p1 and p2, and
      // to p1 again, yield p1 and p2 once each. Groups by other field types, or without a linked
      // application, yield none.
      const references = (groupbyWindow?.group ?? []).flatMap(({ field: slug }) => {
        const field = applicationListStore.getField(applicationId, slug);
        const linkedApplication = field?.params.linked_application;
        if (field?.field_type !== FieldType.linkedrecordfield || !linkedApplication) return [];
        const ids = new Set(records.flatMap((record) => flatList(record[slug]).map(plainText)));
        return [...ids].map((record) => ({ application_id: linkedApplication, record }));
      });
      // The result is undefined, not an empty dictionary, when nothing is linked or a solution
      // template id is set; no request is sent then.
      if (references.length === 0 || solutionTemplateStore.solutionTemplateId) return undefined;
      return BulkService.fetchLinkedRecordsAsDictionary(references);
    },
  };
}
