import type { RecordModel } from '@/model/records/RecordModel';
import { filterMap } from '@/utils/lists';
import type { FieldStores } from './FieldConfig';
import { oncePerList } from './oncePerList';
import { flatList, plainText } from './readValue';

export const recordsById = oncePerList(
  (records: readonly RecordModel[]): ReadonlyMap<string, RecordModel> =>
    new Map(records.map((record) => [record.id, record])),
);

/**
 * The loaded records that a value links to, in its order. Looks in the fetched records passed in, in the linked
 * records of the application, and in those of the open record form.
 */
export function getLinkedRecords(
  value: unknown,
  stores: FieldStores | undefined,
  applicationId: string | undefined,
  fetchedRecords?: readonly RecordModel[],
): RecordModel[] {
  if (!applicationId) return [];
  const { relatedRecords, recordRelatedRecords } = stores?.recordStore ?? {};
  const sources = [
    fetchedRecords && recordsById(fetchedRecords),
    relatedRecords?.get(applicationId),
    recordRelatedRecords && recordsById(recordRelatedRecords),
    // Lookups load records of tables that this one does not link to.
    stores?.recordStore?.bulkRecords,
  ];
  return filterMap(flatList(value).map(plainText), (id) =>
    sources.find((records) => records?.has(id))?.get(id),
  );
}
