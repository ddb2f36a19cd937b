import { useSolutionIdContext } from '@/stores/SolutionIdContext';
import { runRequestRecordsForReportSwitch, storeFiltersSnapshot } from './filterSwitch';
import { getRecordsLimit } from './getRecordsLimit';

/**
 * For every editor of a report's filter, fields or sort: take a snapshot when it opens, and request the
 * missing records when it closes, no matter how. Sends nothing when nothing changed.
 */
export function useFilterSwitch() {
  const { applicationId, solutionId, reportId, widgetParams } = useSolutionIdContext();
  return {
    storeFiltersSnapshot,
    requestRecordsForReportSwitch: () =>
      runRequestRecordsForReportSwitch(
        applicationId,
        false,
        solutionId,
        reportId,
        getRecordsLimit(widgetParams),
      ),
  };
}
