import { RecordService } from '@/api/RecordService';
import { extractParentSlug } from '@/model/fields/fieldAddress';
import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import { defineTargetFieldType } from '@/model/fields/nestedFields';
import { Comparisons } from '@/model/reports/Comparisons';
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

const holdsLinks = (field: FieldModel) => defineTargetFieldType(field) === FieldType.linkedrecordfield;

const textComparisons: readonly Comparisons[] = [Comparisons.is_contains, Comparisons.is_not_contains];

/**
 * Applies the filter of a linked-record field: returns the records of the linked application that can be
 * linked. (`useNewFilter` saves the filter of a report.)
 *
 * @param shownFields the fields on the records' cards: what those link to is loaded too
 */
export function useFilterNew(
  filter: LinkedRecordFilter | null | undefined,
  structure: readonly FieldModel[],
  linkedApplicationId?: string,
  shownFields: readonly FieldModel[] = [],
) {
  const { applicationId } = useSolutionIdContext();

  /** @param getChosen the records that are chosen in fields of the open form, unless it cannot tell */
  const getFilteredRecords = async (
    records: Records,
    getChosen: (slugs: readonly string[]) => Records | undefined = () => undefined,
  ) => {
    const stores = getStores();
    const conditions = getKnownConditions(filter, structure);
    const dynamicFields = getDynamicFields(conditions);
    const { currentRecordId } = stores.recordStore;
    // The platform knows no links of an unsaved record.
    const fetchStored = () =>
      dynamicFields.length > 0 && currentRecordId
        ? fetchRelatedRecords(applicationId, dynamicFields, currentRecordId)
        : [];
    const ofEditedRecord = getChosen(dynamicFields) ?? (await fetchStored());
    // Links are compared by id, unless a condition compares their titles.
    const comparedLinks = conditions.filter(
      ({ comparison, structureField }) => textComparisons.includes(comparison) && holdsLinks(structureField),
    );
    const readLinks = new Set([
      ...comparedLinks.map(({ field }) => extractParentSlug(field)),
      ...shownFields.filter(holdsLinks).map(({ slug }) => slug),
    ]);
    const ofLinkedApplication =
      linkedApplicationId && readLinks.size > 0
        ? await fetchRelatedRecords(linkedApplicationId, [...readLinks])
        : [];
    // Cards read them there.
    if (linkedApplicationId) stores.recordStore.addRelatedRecords(ofLinkedApplication, linkedApplicationId);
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
