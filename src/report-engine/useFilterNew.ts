import { RecordService } from '@/api/RecordService';
import { extractParentSlug } from '@/model/fields/fieldAddress';
import type { FieldModel } from '@/model/fields/FieldModel';
import { getStores } from '@/stores/getStores';
import { useSolutionIdContext } from '@/stores/SolutionIdContext';
import {
  filterLinkedRecords,
  getDynamicFields,
  getKnownConditions,
  type LinkedRecordFilter,
} from './linkedRecordFilter';
import type { Records } from './pipeline/keepBeside';

async function fetchRelatedRecords(applicationID: string, relatedFieldsIDs: string[], recordID?: string) {
  const answer = await RecordService.fetchRecordsWithRelated({ applicationID, recordID, relatedFieldsIDs });
  return Array.isArray(answer.related_records) ? answer.related_records : [];
}

/**
 * Applies the filter of a linked-record field: returns the records of the linked application that can be
 * linked. (`useNewFilter` saves the filter of a report.)
 */
export function useFilterNew(
  filter: LinkedRecordFilter | null | undefined,
  structure: readonly FieldModel[],
  linkedApplicationId?: string,
) {
  const { applicationId } = useSolutionIdContext();

  const getFilteredRecords = async (records: Records) => {
    const stores = getStores();
    const conditions = getKnownConditions(filter, structure);
    const dynamicFields = getDynamicFields(conditions);
    const { currentRecordId } = stores.recordStore;
    // The platform knows no links of an unsaved record.
    const ofEditedRecord =
      dynamicFields.length > 0 && currentRecordId
        ? await fetchRelatedRecords(applicationId, dynamicFields, currentRecordId)
        : [];
    const ofLinkedApplication = linkedApplicationId
      ? await fetchRelatedRecords(
          linkedApplicationId,
          conditions.map(({ field }) => extractParentSlug(field)),
        )
      : [];
    const context = { applicationId, structure, stores };
    return {
      recordsForDisplay: filterLinkedRecords(records, filter, context, {
        ofEditedRecord,
        ofLinkedApplication,
      }),
      relatedRecords: ofEditedRecord.length > 0 ? ofEditedRecord : ofLinkedApplication,
    };
  };
  return { getFilteredRecords };
}
