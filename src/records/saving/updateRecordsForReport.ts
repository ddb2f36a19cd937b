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
  const { reportStore, solutionRecordsStore } = getStores();
  // Linked records of other applications can be created and deleted from its records too.
  const { application } = reportStore.getCurrentReport(reportId);
  const own = records.filter((record) => record.application_id === application);
  if (action === 'add') solutionRecordsStore.addRecordsForReport(reportId, own);
  else solutionRecordsStore.removeRecordsForReport(reportId, own);
}
