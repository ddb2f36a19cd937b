import { useEffect, useState } from 'react';
import { RecordService } from '@/api/RecordService';
import type { FieldModel } from '@/model/fields/FieldModel';
import type { RecordModel } from '@/model/records/RecordModel';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import type { LinkedRecordFilter } from '@/report-engine/linkedRecordFilter';
import { useFilterNew } from '@/report-engine/useFilterNew';
import { useStores } from '@/stores/useStores';

interface Candidates {
  records: RecordModel[];
  relatedRecords: readonly RecordModel[];
  isLoading: boolean;
}

/** Loads the linkable records of a field, each time the picker opens. */
export function useRecordsToLink({ params }: FieldModel, recordId: string): Candidates {
  const { applicationListStore, recordStore } = useStores();
  const [candidates, setCandidates] = useState<Candidates>({
    records: [],
    relatedRecords: [],
    isLoading: true,
  });
  const application = applicationListStore.applications.get(params.linked_application ?? '');
  const filter = (params.select_record_modal_filter_data ?? params.filter_data) as LinkedRecordFilter | null;
  const { getFilteredRecords } = useFilterNew(filter, application?.structure ?? [], application?.id);

  useEffect(() => {
    let isLeft = false;
    const load = async (applicationId: string) => {
      const { items } = await RecordService.fetchRecordsByApplicationId(applicationId);
      recordStore.setRecordRelatedRecords(items);
      // Filters read the edited record's values through this id; an unsaved record has none yet.
      recordStore.setCurrentRecordId(recordId || undefined);
      const { recordsForDisplay, relatedRecords } = await getFilteredRecords(items);
      if (isLeft) return;
      const records = [...recordsForDisplay];
      // The form of a new linked record reads this list to check unique values.
      recordStore.setRecordModalBulkRecord(applicationId, records);
      setCandidates({ records, relatedRecords, isLoading: false });
    };
    const finish = () => isLeft || setCandidates((state) => ({ ...state, isLoading: false }));
    if (application) {
      load(application.id).catch((error: unknown) => {
        void ErrorReportingService.captureException(error, { applicationId: application.id });
        finish();
      });
    } else finish();
    return () => {
      isLeft = true;
    };
    // Reloading would discard the member's selection.
    // oxlint-disable-next-line react/exhaustive-deps
  }, []);

  return candidates;
}
