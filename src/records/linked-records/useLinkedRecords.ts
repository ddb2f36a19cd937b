import { useEffect } from 'react';
import { addBulkRecordsByRecordIds } from '@/cells/parts/lookupLoads';
import { asList, plainText } from '@/fields/readValue';
import type { FieldModel } from '@/model/fields/FieldModel';
import { isRecordDeleted, type RecordModel } from '@/model/records/RecordModel';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { useStores } from '@/stores/useStores';
import { filterMap } from '@/utils/lists';

/** The records that a field's value links to; loads those that are missing. */
export function useLinkedRecords({ params }: FieldModel, value: unknown): RecordModel[] {
  const { recordStore } = useStores();
  const { applicationId, linkedApplicationId } = useRecordModalData();
  const ids = asList(value).map(plainText);
  const records = new Map(
    ids.map((id) => [
      id,
      recordStore.bulkRecords.get(id) ??
        recordStore.getRelatedRecord(linkedApplicationId, id) ??
        recordStore.getRelatedRecord(applicationId, id),
    ]),
  );

  const missingIds = ids.filter((id) => !records.get(id)).join();
  const { linked_application: target } = params;
  useEffect(() => {
    if (missingIds && target) addBulkRecordsByRecordIds(recordStore, missingIds.split(','), target);
  }, [recordStore, missingIds, target]);

  return filterMap(ids, (id) => {
    const record = records.get(id);
    return record && !isRecordDeleted(record) ? record : undefined;
  });
}
