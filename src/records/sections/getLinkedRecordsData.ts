/*
 * Collects the ids in all linked-record fields of a record, fetches those records in one request
 * and hands them to a callback, keyed by id. Failures are reported and not thrown, so a caller
 * can't tell them from a record without links.
 */
import { BulkService } from '@/api/BulkService';
import { asList } from '@/fields/readValue';
import type { FieldModel } from '@/model/fields/FieldModel';
import { FieldType } from '@/model/fields/FieldType';
import type { RecordModel } from '@/model/records/RecordModel';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { makeDictionary } from '@/utils/lists';

/** Fetches the records that a record's linked-record fields link to. */
export async function getLinkedRecordsData(
  structure: readonly FieldModel[],
  record: RecordModel,
  onLoaded: (records: Record<string, RecordModel>) => void,
) {
  // Keyed by record id, so a record linked from two fields is requested once; the later field's
  // reference replaces the earlier one.
  const references = new Map(
    structure.flatMap(({ field_type: type, params, slug }) => {
      const applicationId = params.linked_application;
      if (type !== FieldType.linkedrecordfield || !applicationId) return [];
      return asList(record[slug]).map((id) => {
        const reference = { application_id: applicationId, record: String(id) };
        return [reference.record, reference] as const;
      });
    }),
  );
  // Without links there is no request, and onLoaded isn't called.
  if (references.size === 0) return;
  try {
    const records = await BulkService.fetchLinkedRecordsWithoutParams([...references.values()]);
    onLoaded(makeDictionary(records, 'id'));
  } catch (error) {
    // Also receives errors thrown by onLoaded, because it is called inside the try block.
    void ErrorReportingService.captureException(error, { recordId: record.id });
  }
}
