import type { ReportModel, ReportState } from '@/model/reports/ReportModel';
import { isEqual } from '@/utils/lists';

/**
 * The settings in which `changed` differs from `report`. Save only these: the others may have been changed elsewhere
 * since the report was loaded.
 */
export function changedWindows(report: ReportModel, changed: ReportModel): ReportState {
  const windows = Object.entries(changed.state).filter(
    ([name, window]) => !isEqual(window, report.state[name as keyof ReportState]),
  );
  return Object.fromEntries(windows);
}
