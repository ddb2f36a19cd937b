import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { useFilterSwitch } from '@/report-engine/useFilterSwitch';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { useLatest } from '@/utils/useLatest';

/**
 * Requests the records that a changed filter, sort order or list of fields needs, once the report is in front again.
 */
export function useReloadAfterEditing(): void {
  const isFocused = useIsFocused();
  const { fromFilterStore } = useStores();
  const { reportId } = useCurrentSolution();
  const request = useLatest(useFilterSwitch().requestRecordsForReportSwitch);
  useEffect(() => {
    const isEdited = isFocused && fromFilterStore.getIsFilterStateUpdated(reportId);
    if (isEdited) void request.current();
  }, [isFocused, fromFilterStore, reportId, request]);
}
