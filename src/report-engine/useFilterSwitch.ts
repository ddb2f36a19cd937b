import { useSolutionIdContext } from '@/stores/SolutionIdContext';
import { runRequestRecordsForReportSwitch, storeFiltersSnapshot } from './filterSwitch';
import { getRecordsLimit } from './getRecordsLimit';

/**
 * For whatever edits a report's filter, fields or sort: take the snapshot when it opens, and ask for the
 * records when it closes, however it closes. Nothing is sent when nothing changed.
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
