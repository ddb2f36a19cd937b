import type { RecordModel } from '@/model/RecordModel';
import { filterMap } from '@/utils/lists';

import type { FieldStores } from './FieldConfig';
import { indexById } from './indexById';
import { flatList } from './readValue';

/**
 * The records that a value links to, in its order, as far as they are loaded: among those that the
 * caller fetched, those that came with the application's records, and those of the open record form.
 */
export function getLinkedRecords(
  value: unknown,
  stores: FieldStores | undefined,
  applicationId: string | undefined,
  fetchedRecords?: readonly RecordModel[],
): RecordModel[] {
  if (!applicationId) return [];
  const { relatedRecords, recordRelatedRecords } = stores?.recordStore ?? {};
  const related = relatedRecords?.get(applicationId);
  return filterMap(
    flatList(value),
    (id) =>
      (fetchedRecords && indexById(fetchedRecords).get(id)) ??
      related?.get(id as string) ??
      (recordRelatedRecords && indexById(recordRelatedRecords).get(id)),
  );
}
