import type { AlertOption } from '@/api/api';
import { RecordService } from '@/api/RecordService';
import { isRecordDeleted } from '@/model/records/RecordModel';
import { titleFields } from '@/model/records/titleFields';
import { LoadFailure } from '@/ui/feedback/LoadFailure';
import { useLoad } from '@/ui/hooks/useLoad';
import { ChooserLoader } from '@/ui/sheets/ChooserSheet';

async function loadRecords(applicationId: string, alerts?: AlertOption) {
  const options = { fields: titleFields, ...alerts };
  const { items } = await RecordService.fetchRecordsByApplicationId(applicationId, options);
  return items.filter((record) => !isRecordDeleted(record));
}

/**
 * The records of a linked table, for `LinkedRecordsModal`. The table may be large: it is only loaded when it is needed, and
 * again the next time, when it may have new records.
 */
export function useLinkableRecords(
  applicationId: string | null | undefined,
  isNeeded: boolean,
  alerts?: AlertOption,
) {
  const key = isNeeded && applicationId ? applicationId : undefined;
  const {
    data: records = [],
    isLoading,
    hasFailed,
    retry,
    reload,
  } = useLoad(key, () => loadRecords(key ?? '', alerts));
  return {
    records,
    isLoading,
    hasFailed,
    retry,
    reload,
    /** What to show in place of the records until they are there. */
    placeholder: isLoading ? <ChooserLoader /> : hasFailed ? <LoadFailure onRetry={retry} /> : undefined,
  };
}
