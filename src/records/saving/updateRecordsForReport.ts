import type { RecordModel } from '@/model/records/RecordModel';
import { getStores } from '@/stores/getStores';
import type { SolutionIdContextValue } from '@/stores/SolutionIdContext';

/** A widget has its own list of records. Others may not show the record: they reload when it is pushed. */
export function updateRecordsForReport(
  action: 'add' | 'remove',
  records: RecordModel[],
  { mode, reportId }: SolutionIdContextValue,
) {
  if (mode === 'screen') return;
  const { solutionRecordsStore } = getStores();
  if (action === 'add') solutionRecordsStore.addRecordsForReport(reportId, records);
  else solutionRecordsStore.removeRecordsForReport(reportId, records);
}
