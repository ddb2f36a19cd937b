import { quietly } from '@/api/api';
import { addMatchingRecords, MOST_SINGLE_RECORDS } from '@/report-engine/addMatchingRecords';
import { loadRecords } from '@/report-engine/useRecords';
import { useSolutionIdContext } from '@/stores/SolutionIdContext';
import { useStores } from '@/stores/useStores';
import { useRecordPushes } from './useRecordPushes';

/** Adds the records that begin to match the filter of the report on screen when others change them. */
export function useNewMatches(): void {
  const { applicationId, reportId } = useSolutionIdContext();
  const { solutionRecordsStore, solutionStore } = useStores();
  const isKnown = (id: string) => solutionRecordsStore.getRecord(applicationId, id) !== undefined;
  const isReady = !solutionStore.isLoading;
  useRecordPushes({ applicationId, reportId, isReady }, isKnown, async (ids) => {
    // Dashboards and forms have no records of their own.
    if (!solutionRecordsStore.reportRecordMaps.has(reportId)) return;
    if (ids.length > MOST_SINGLE_RECORDS) await loadRecords(applicationId, reportId, false, quietly);
    else await addMatchingRecords(reportId, ids, false);
  });
}
