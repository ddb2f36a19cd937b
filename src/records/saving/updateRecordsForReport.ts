import type { RecordModel } from '@/model/records/RecordModel';
import { getStores } from '@/stores/getStores';
import type { SolutionIdContextValue } from '@/stores/SolutionIdContext';

/** Reports in a dashboard have their own lists of records, which push messages do not update. */
export function updateRecordsForReport(
  action: 'add' | 'remove',
  records: RecordModel[],
  { mode }: SolutionIdContextValue,
) {
  if (mode === 'screen') return;
  const { solutionRecordsStore } = getStores();
  const update =
    action === 'add' ? solutionRecordsStore.addRecordsForReport : solutionRecordsStore.removeRecordsForReport;
  for (const reportId of solutionRecordsStore.reportRecordMaps.keys()) update(reportId, records);
}
