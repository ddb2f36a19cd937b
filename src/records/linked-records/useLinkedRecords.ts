import { asList, plainText } from '@/fields/readValue';
import { isRecordDeleted, type RecordModel } from '@/model/RecordModel';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { useStores } from '@/stores/useStores';
import { filterMap } from '@/utils/lists';

/** The records that a value links to, as far as the form has them. Call it inside `observer`. */
export function useLinkedRecords(value: unknown): RecordModel[] {
  const { recordStore } = useStores();
  const { applicationId, linkedApplicationId } = useRecordModalData();
  return filterMap(asList(value).map(plainText), (id) =>
    [
      recordStore.bulkRecords.get(id),
      recordStore.getRelatedRecord(linkedApplicationId, id),
      recordStore.getRelatedRecord(applicationId, id),
    ].find((record) => record && !isRecordDeleted(record)),
  );
}
