import { quietly } from '@/api/api';
import { BulkService } from '@/api/BulkService';
import { FieldType } from '@/model/fields/FieldType';
import type { PartialRecordModel } from '@/model/records/RecordModel';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { getStores } from '@/stores/getStores';

/** Fetches linked records that are not in the store yet, because cells show their titles. */
export async function completeLinkedRecords(
  applicationId: string,
  update: PartialRecordModel,
): Promise<void> {
  try {
    const { applicationListStore, recordStore } = getStores();
    const linkedApplications = new Map(
      applicationListStore
        .getCurrentApplication(applicationId)
        .structure?.filter(({ field_type }) => field_type === FieldType.linkedrecordfield)
        .map(({ slug, params }) => [slug, params.linked_application]),
    );
    const references = Object.entries(update).flatMap(([slug, ids]) => {
      const application_id = linkedApplications.get(slug);
      return application_id && Array.isArray(ids)
        ? ids.map((record: string) => ({ application_id, record }))
        : [];
    });
    const missing = references.filter(({ record }) => !recordStore.getRelatedRecord(applicationId, record));
    if (!missing.length) return;
    const records = await BulkService.fetchLinkedRecordsWithParams(missing, quietly);
    recordStore.addRelatedRecords(records, applicationId);
  } catch (error) {
    void ErrorReportingService.captureException(error, { applicationId, recordId: update.id });
  }
}
