import type { ReportState } from '@/model/reports/ReportModel';
import { useReport } from '@/report-engine/useReport';
import { getStores } from '@/stores/getStores';
import { useSolutionIdContext } from '@/stores/SolutionIdContext';

/** The windows of a report's settings that are objects of several values. */
type WindowName = {
  [Name in keyof ReportState]-?: NonNullable<ReportState[Name]> extends object ? Name : never;
}[keyof ReportState];

/**
 * How every editor writes a setting of the current report: the views show the change at once, then only
 * the changed window is saved.
 */
export function useUpdateWindow() {
  const { upsertReport } = useReport();
  const { reportId } = useSolutionIdContext();
  return <Name extends WindowName>(name: Name, changes: Partial<NonNullable<ReportState[Name]>>) => {
    const { reportStore } = getStores();
    // As it is now: another editor or a push may have changed it since this screen was drawn.
    const report = reportStore.getCurrentReport(reportId);
    const state = { [name]: { ...(report.state?.[name] as object | undefined), ...changes } };
    reportStore.setCurrentReport({ ...report, state: { ...report.state, ...state } });
    // The request's own alert has told of a failure; the change stays on this device.
    void upsertReport({ state }, report.id).catch(() => undefined);
  };
}
