import type { AlertOption } from '@/api/api';
import { BulkService } from '@/api/BulkService';
import { type RecordsForReport, RecordService } from '@/api/RecordService';
import { setAvailableLimits } from '@/fields/fieldLimits';
import { flatList, plainText } from '@/fields/readValue';
import { loadBeneathPushes } from '@/live/loadBeneathPushes';
import { WebsocketType } from '@/live/WebSocketMessage';
import { FieldType } from '@/model/fields/FieldType';
import type { RecordModel } from '@/model/records/RecordModel';
import type { FilterGroupModel } from '@/model/reports/filterTree';
import { getStores } from '@/stores/getStores';
import { useSolutionIdContext } from '@/stores/SolutionIdContext';
import { getRecordsPlace, startLoad } from './newestLoad';
import type { Records } from './pipeline/keepBeside';

/** Loads the records of a report. */
export function useRecords() {
  const { mode, reportId: currentReportId } = useSolutionIdContext();
  const isWidget = mode !== 'screen';

  return {
    /** Limit, filter and fields default to the report's own settings. */
    async setApplicationDataInit(
      applicationId: string,
      reportId: string,
      limit?: number,
      filter?: FilterGroupModel,
      fields?: string[],
      alerts?: AlertOption,
    ): Promise<void> {
      const isNewest = startLoad(getRecordsPlace(reportId, isWidget));
      const load = async () => {
        const options = { applicationId, reportId, limit, filter, fields, ...alerts };
        const [answer] = await Promise.all([
          RecordService.fetchRecordsForReport(options),
          setAvailableLimits(applicationId, isWidget),
        ]);
        return answer;
      };
      const store = (answer: RecordsForReport) => {
        const { fromFilterStore, recordStore, solutionRecordsStore } = getStores();
        recordStore.addRelatedRecords(answer.related_records, applicationId);
        // Several widgets of one application share its records.
        const isShared = isWidget && solutionRecordsStore.recordMaps.has(applicationId);
        if (isShared) solutionRecordsStore.mergeRecords(applicationId, answer.records);
        else solutionRecordsStore.setRecords(applicationId, answer.records);
        solutionRecordsStore.setRecordsForReport(reportId, answer.records);
        // The loaded records now match the current settings.
        fromFilterStore.setIsFilterStateUpdated(reportId, false);
      };
      await loadBeneathPushes([WebsocketType.record], load, store, isNewest);
    },

    /** The records, by id, whose titles the current report's linked-record groups need. */
    async fetchBulkRecords(
      records: Records,
      applicationId: string,
    ): Promise<Record<string, RecordModel> | undefined> {
      const { applicationListStore, reportStore, solutionTemplateStore } = getStores();
      const { groupbyWindow } = reportStore.getCurrentReport(currentReportId).state ?? {};
      const references = (groupbyWindow?.group ?? []).flatMap(({ field: slug }) => {
        const field = applicationListStore.getField(applicationId, slug);
        const linkedApplication = field?.params.linked_application;
        if (field?.field_type !== FieldType.linkedrecordfield || !linkedApplication) return [];
        const ids = new Set(records.flatMap((record) => flatList(record[slug]).map(plainText)));
        return [...ids].map((record) => ({ application_id: linkedApplication, record }));
      });
      if (references.length === 0 || solutionTemplateStore.solutionTemplateId) return undefined;
      return BulkService.fetchLinkedRecordsAsDictionary(references);
    },
  };
}
