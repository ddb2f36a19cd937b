import { getStores } from '@/stores/getStores';
import { useSolutionIdContext } from '@/stores/SolutionIdContext';
import { hasChangedSince, runRequestRecordsForReportSwitch } from './filterSwitch';
import { getRecordsLimit } from './getRecordsLimit';
import { useWidgetRecords } from './useWidgetRecords';

/**
 * For every editor of a report's filter, fields or sort: request the missing records when it closes, no matter how.
 * Sends nothing when nothing changed.
 */
export function useFilterSwitch() {
  const { applicationId, solutionId, reportId, mode, widgetParams } = useSolutionIdContext();
  const { loadWidgetRecords } = useWidgetRecords();
  return {
    /** Never rejects. */
    async requestRecordsForReportSwitch(): Promise<void> {
      // In a limited list, other records may come first now. They are not among the missing ones.
      const isLimited = mode === 'module' && getRecordsLimit(widgetParams) !== undefined;
      if (!isLimited) {
        const isWidget = mode !== 'screen';
        return runRequestRecordsForReportSwitch(applicationId, solutionId, reportId, isWidget);
      }
      if (!hasChangedSince(applicationId, reportId)) return;
      await loadWidgetRecords().catch(() => getStores().solutionRecordsStore.forgetRecordsOfReport(reportId));
    },
  };
}
