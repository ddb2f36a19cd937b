import { useEffect } from 'react';
import { addBulkRecordsByRecordIds } from '@/cells/parts/lookupLoads';
import { asList, plainText } from '@/fields/readValue';
import { extractParentSlug } from '@/model/fields/fieldAddress';
import type { FieldModel } from '@/model/fields/FieldModel';
import { isRecordDeleted, type RecordModel } from '@/model/records/RecordModel';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { useStores } from '@/stores/useStores';
import { filterMap } from '@/utils/lists';
import { loadLinkedRecords } from '../sections/loadLinkedRecords';

/**
 * The records that a field's value links to; loads those that are missing. Views load only the titles of linked
 * records, so the others are loaded whole when cards show fields of them.
 */
export function useLinkedRecords(
  field: FieldModel,
  value: unknown,
  cardFields: readonly FieldModel[],
): RecordModel[] {
  const { recordStore } = useStores();
  const { applicationId, currentRecord, linkedApplicationId } = useRecordModalData();
  const ids = asList(value).map(plainText);
  const records = new Map(
    ids.map((id) => [
      id,
      recordStore.bulkRecords.get(id) ??
        recordStore.getRelatedRecord(linkedApplicationId, id) ??
        recordStore.getRelatedRecord(applicationId, id),
    ]),
  );

  const cardSlugs = cardFields.map(({ slug }) => extractParentSlug(slug));
  // The form itself loads what its record links to when it opens.
  const loadedByForm = asList(currentRecord?.[field.slug]).map(plainText);
  const incompleteIds = ids
    .filter((id) => {
      const record = records.get(id);
      return !loadedByForm.includes(id) && cardSlugs.some((slug) => !record || !(slug in record));
    })
    .join();
  const missingIds = ids.filter((id) => !records.get(id) && !incompleteIds.includes(id)).join();
  const { linked_application: target } = field.params;
  useEffect(() => {
    if (missingIds && target) addBulkRecordsByRecordIds(recordStore, missingIds.split(','), target);
  }, [recordStore, missingIds, target]);
  useEffect(() => {
    if (!incompleteIds) return;
    loadLinkedRecords([field], { [field.slug]: incompleteIds.split(',') }).catch(
      ErrorReportingService.captureException,
    );
    // oxlint-disable-next-line react/exhaustive-deps -- the field's other settings do not matter
  }, [incompleteIds, target]);

  return filterMap(ids, (id) => {
    const record = records.get(id);
    return record && !isRecordDeleted(record) ? record : undefined;
  });
}
