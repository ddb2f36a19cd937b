import { MemberRole } from '@/model/people/MemberRole';
import type { ReportModel, ReportState } from '@/model/reports/ReportModel';
import { type Change, changeStored } from '@/stores/changeStored';
import { getStores } from '@/stores/getStores';
import { useSolutionIdContext } from '@/stores/SolutionIdContext';
import { sharedReport, sharedWidgetReport } from './sharedReport';
import { canSaveSettings } from './useReport';

/** The report settings ("windows") that are objects with several values. */
type WindowName = {
  [Name in keyof ReportState]-?: NonNullable<ReportState[Name]> extends object ? Name : never;
}[keyof ReportState];

export type WindowValues<Name extends WindowName> = Partial<NonNullable<ReportState[Name]>>;

/**
 * A change of one window of a report.
 *
 * @param getValues returns the changed values for a state of the window
 */
export function changeWindow<Name extends WindowName>(
  name: Name,
  getValues: (window: WindowValues<Name>) => WindowValues<Name>,
): Change<ReportModel> {
  return (report) => {
    const window = { ...report.state[name] } as WindowValues<Name>;
    return { ...report, state: { ...report.state, [name]: { ...window, ...getValues(window) } } };
  };
}

interface Options {
  /** Another report than the current one. */
  reportId?: string;
  /** Shows the change before it is saved, and takes it back on failure. */
  isShownAtOnce?: boolean;
}

/**
 * Changes a report for everybody: see `changeStored`. What this member may not save (a locked report, a template, as a
 * guest) changes on this device only. The settings of a widget's report are saved with the widget, and only by an
 * account administrator.
 */
export function useChangeReport() {
  const { mode, reportId: currentReportId } = useSolutionIdContext();
  return async (
    change: Change<ReportModel>,
    { reportId = currentReportId, isShownAtOnce }: Options = {},
  ): Promise<void> => {
    const { memberStore, reportStore } = getStores();
    const report = reportStore.getCurrentReport(reportId);
    const savesWidgets = memberStore.memberRole === MemberRole.accountAdministrator;
    if (mode !== 'screen' && savesWidgets) {
      await changeStored(sharedWidgetReport(report, mode === 'drillIn'), change, { isShownAtOnce });
    } else if (mode === 'screen' && canSaveSettings(report)) {
      await changeStored(sharedReport(report), change, { isShownAtOnce });
    } else {
      reportStore.setCurrentReport(change(report));
    }
  };
}
