import type { ReportState } from '@/model/reports/ReportModel';
import { getStores } from '@/stores/getStores';
import { useSolutionIdContext } from '@/stores/SolutionIdContext';
import { useReport } from './useReport';

/** The report settings ("windows") that are objects with several values. */
type WindowName = {
  [Name in keyof ReportState]-?: NonNullable<ReportState[Name]> extends object ? Name : never;
}[keyof ReportState];

type WindowValues<Name extends WindowName> = Partial<NonNullable<ReportState[Name]>>;

/**
 * Every editor writes the current report's settings through this: the views update immediately (optimistic update),
 * then only the changed window is saved. `useSaveWindows` saves first.
 */
export function useUpdateWindow() {
  const { upsertReport } = useReport();
  const { reportId } = useSolutionIdContext();

  /**
   * Resolves when the request has ended, and never rejects: the client has shown an alert for a failed request, and
   * the change stays on this device.
   *
   * @param changes the changed values, or a function that returns them for the latest state of the window
   */
  return async <Name extends WindowName>(
    name: Name,
    changes: WindowValues<Name> | ((window: WindowValues<Name>) => WindowValues<Name>),
  ): Promise<void> => {
    const { reportStore } = getStores();
    // Read the latest state: another editor or a push message may have changed it since the last render.
    const report = reportStore.getCurrentReport(reportId);
    const window = { ...report.state?.[name] } as WindowValues<Name>;
    const state = { [name]: { ...window, ...(typeof changes === 'function' ? changes(window) : changes) } };
    reportStore.setCurrentReport({ ...report, state: { ...report.state, ...state } });
    await upsertReport({ state }, report.id).catch(() => undefined);
  };
}
