import { MemberRole } from '@/model/people/MemberRole';
import type { ReportModel, ReportState } from '@/model/reports/ReportModel';
import { type Change, changeHere, changeStored, isUncertain } from '@/stores/changeStored';
import { getStores } from '@/stores/getStores';
import { useSolutionIdContext } from '@/stores/SolutionIdContext';
import { getRoleCapabilities } from '@/stores/useWorkspacePermissions';
import { isEqual } from '@/utils/lists';
import { getIsReportCanBeUpdate } from './getIsReportCanBeUpdate';
import { sharedReport, sharedWidgetReport } from './sharedReport';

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
    const changed = { ...window, ...getValues(window) };
    return isEqual(changed, window) ? report : { ...report, state: { ...report.state, [name]: changed } };
  };
}

/**
 * Whether the member's changes to the report's settings are saved for everybody. Otherwise they stay on the device: those
 * of locked reports and templates, and those of a shared report that somebody else owns, unless the member manages the
 * solution.
 */
function canSaveSettings(report: ReportModel): boolean {
  const { memberStore, solutionListStore, solutionTemplateStore } = getStores();
  if (report.is_locked || solutionTemplateStore.solutionTemplateId) return false;
  const { currentMemberId, memberRole } = memberStore;
  const { permissions } = solutionListStore.currentSolution(report.solution);
  const isOwner = permissions?.owners?.includes(currentMemberId) ?? false;
  const { canEditReport } = getRoleCapabilities(memberRole, isOwner);
  return getIsReportCanBeUpdate(report, currentMemberId, memberRole, canEditReport);
}

interface Options {
  /** Shows the change before it is saved, and takes it back on failure. */
  isShownAtOnce?: boolean;
  /** See `changeStored`. */
  isEditor?: boolean;
}

function getSharedThing({ mode, reportId }: ReturnType<typeof useSolutionIdContext>) {
  const report = getStores().reportStore.getCurrentReport(reportId);
  return mode === 'screen' ? sharedReport(report) : sharedWidgetReport(report, mode === 'drillIn');
}

/**
 * Returns a function that tells whether "Done" has nothing to save. What is set back after a lost answer is saved: the
 * platform may hold what was entered before.
 */
export function useIsUntouched() {
  const context = useSolutionIdContext();
  return (edited: unknown, opened: unknown): boolean =>
    isEqual(edited, opened) && !isUncertain(getSharedThing(context));
}

/**
 * Changes the current report for everybody: see `changeStored`. What this member may not save (a locked report, a
 * template, a shared report as a guest) changes on this device only. The settings of a widget's report are saved with
 * the widget, and only by an account administrator.
 */
export function useChangeReport() {
  const context = useSolutionIdContext();
  const { mode, reportId } = context;
  return async (change: Change<ReportModel>, options: Options = {}): Promise<void> => {
    const { memberStore, reportStore } = getStores();
    const report = reportStore.getCurrentReport(reportId);
    const isWidget = mode !== 'screen';
    const thing = getSharedThing(context);
    const canSave = isWidget
      ? memberStore.memberRole === MemberRole.accountAdministrator
      : canSaveSettings(report);
    if (canSave) await changeStored(thing, change, options);
    // It stays on top of what the widget's author changes.
    else if (isWidget) thing.setHeld(change(report));
    // Once it could be saved, the shared settings count again: the next editor starts from them.
    else changeHere(thing, (shown) => (canSaveSettings(shown) ? shown : change(shown)));
  };
}
