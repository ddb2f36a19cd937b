import { useShownReport } from '@/live/reportReloading';
import type { RecordModel } from '@/model/records/RecordModel';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';

const noRecords: readonly RecordModel[] = [];

/** All records available to a report's view, before its filter. */
export function useAvailableRecords(): readonly RecordModel[] {
  const { solutionRecordsStore } = useStores();
  const { applicationId, reportId, isScreenMode, isModuleMode } = useCurrentSolution();
  useShownReport(reportId);
  if (isScreenMode) return solutionRecordsStore.availableRecords(applicationId);
  // Until a widget has its own list, the store would return all of the application.
  const hasList = isModuleMode && solutionRecordsStore.reportRecordMaps.has(reportId);
  return hasList ? solutionRecordsStore.availableRecordsForReport(applicationId, reportId) : noRecords;
}
