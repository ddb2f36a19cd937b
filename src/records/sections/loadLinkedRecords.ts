/*
 * Collects the ids in all linked-record fields of a record, fetches those records in one request
 * and adds them to the record store, keyed by id. Errors reach the caller, which has to handle the
 * rejected promise.
 */
import type { AlertOption } from '@/api/api';
import { BulkService } from '@/api/BulkService';
import { asList } from '@/fields/readValue';
import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import { getStores } from '@/stores/getStores';
import { makeDictionary } from '@/utils/lists';

/** Loads the records that a record's linked-record fields link to. */
export async function loadLinkedRecords(
  structure: readonly FieldModel[],
  record: Readonly<Record<string, unknown>>,
  alerts?: AlertOption,
): Promise<void> {
  // The map removes duplicates: fields with the ids a, b and b, c lead to three references.
  const references = new Map(
    structure.flatMap(({ field_type: type, params, slug }) => {
      const applicationId = params.linked_application;
      // A field without a linked application is skipped, since a reference needs its id.
      if (type !== FieldType.linkedrecordfield || !applicationId) return [];
      return asList(record[slug]).map((id) => {
        const reference = { application_id: applicationId, record: String(id) };
        return [reference.record, reference] as const;
      });
    }),
  );
  if (references.size === 0) return;
  const records = await BulkService.fetchLinkedRecordsWithoutParams([...references.values()], alerts);
  getStores().recordStore.addBulkRecords(makeDictionary(records, 'id'));
}
