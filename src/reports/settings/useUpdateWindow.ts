import type { ReportState } from '@/model/reports/ReportModel';
import { useReport } from '@/report-engine/useReport';
import { getStores } from '@/stores/getStores';
import { useSolutionIdContext } from '@/stores/SolutionIdContext';

/** The report settings ("windows") that are objects with several values. */
type WindowName = {
  [Name in keyof ReportState]-?: NonNullable<ReportState[Name]> extends object ? Name : never;
}[keyof ReportState];

/**
 * Every editor writes the current report's settings through this: the views update immediately (optimistic
 * update), then only the changed window is saved.
 */
export function useUpdateWindow() {
  const { upsertReport } = useReport();
  const { reportId } = useSolutionIdContext();
  return <Name extends WindowName>(name: Name, changes: Partial<NonNullable<ReportState[Name]>>) => {
    const { reportStore } = getStores();
    // Read the latest state: another editor or a push message may have changed it since the last render.
    const report = reportStore.getCurrentReport(reportId);
    const state = { [name]: { ...(report.state?.[name] as object | undefined), ...changes } };
    reportStore.setCurrentReport({ ...report, state: { ...report.state, ...state } });
    // The client has already shown an alert for the failed request; the change stays on this device.
    void upsertReport({ state }, report.id).catch(() => undefined);
  };
}
