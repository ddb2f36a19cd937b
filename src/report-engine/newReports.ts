import type { AlertOption } from '@/api/api';
import { DashboardService } from '@/api/DashboardService';
import { ReportService } from '@/api/ReportService';
import { findNew, sendOnce } from '@/api/sendOnce';
import { SolutionService } from '@/api/SolutionService';
import type { ReportModel } from '@/model/reports/ReportModel';
import { ReportView } from '@/model/reports/ReportView';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { getStores } from '@/stores/getStores';
import { isEmpty } from '@/utils/isEmpty';

export const getHeldIds = () => new Set(getStores().reportListStore.reports.map(({ id }) => id));

/** The report that a request has created although its answer was lost. */
async function findCreated(
  { application = '', label, view_mode }: Partial<ReportModel>,
  idsBefore: ReadonlySet<string>,
  alerts?: AlertOption,
): Promise<ReportModel | undefined> {
  const stored = await SolutionService.getReportsByApplication(application, alerts);
  return findNew(stored, idsBefore, (report) => report.label === label && report.view_mode === view_mode);
}

/** Gives a report that exists already the settings of a later attempt. */
async function changeCreated(created: ReportModel, changes: Partial<ReportModel>): Promise<ReportModel> {
  const { private_member: owner, ...others } = changes;
  const report =
    'private_member' in changes ? await ReportService.changeVisibility(created.id, !owner) : created;
  // New reports that are in no folder come without one, which would not be sent.
  if ('parent_folder' in others) others.parent_folder ??= null;
  if (!isEmpty(others)) await ReportService.updateReport(others, created.id);
  return { ...report, ...others };
}

/** Copies the widgets of a dashboard. */
async function copyWidgets(original: ReportModel, copyId: string, tabIds: Record<string, string>) {
  const ids = { new_report: copyId, old_report: original.id, tabs_ids_mapping: tabIds };
  await DashboardService.duplicateWidgets(ids).catch(async (error: unknown) => {
    // Otherwise a dashboard without widgets would remain, and keep the name from the next attempt.
    await ReportService.deleteReport(copyId).catch(ErrorReportingService.captureException);
    throw error;
  });
}

export function createReport({ label, order, ...others }: Partial<ReportModel>): Promise<ReportModel> {
  const settings: Partial<ReportModel> = others;
  const { application, view_mode } = settings;
  return sendOnce(
    `new ${view_mode} of ${application}`,
    {
      // The next attempt would take another name, once the list has the new report.
      getBefore: () => ({ ids: getHeldIds(), label, order }),
      send: (sent, before) =>
        ReportService.createReport({ ...sent, label: before.label, order: before.order }),
      findDone: (sent, before, alerts) => findCreated({ ...sent, label: before.label }, before.ids, alerts),
      change: (created, changes) => changeCreated(created, changes),
    },
    settings,
  );
}

/**
 * Saves a prepared copy, and copies the widgets of a dashboard.
 *
 * @param listed the reports that the member knew when asking for the copy: none of them is its result
 */
export function copyReport(
  original: ReportModel,
  copy: Omit<ReportModel, 'id'>,
  tabIdsMapping: Record<string, string> = {},
  listed: ReadonlySet<string> = getHeldIds(),
): Promise<ReportModel> {
  const isDashboard = original.view_mode === ReportView.dashboard;
  // The original may have been changed since an attempt without an answer. Tabs get new ids in each attempt.
  const { dashboard: _, ...others } = copy;
  const settings: Partial<ReportModel> = others;
  return sendOnce(
    `copy of report ${original.id}`,
    {
      getBefore: () => ({ tabIds: tabIdsMapping }),
      async send(_settings, before) {
        before.tabIds = tabIdsMapping;
        const created = await ReportService.duplicateReport(copy);
        if (isDashboard) await copyWidgets(original, created.id, tabIdsMapping);
        return created;
      },
      async findDone(sent, before, alerts) {
        const created = await findCreated(sent, listed, alerts);
        if (!created || !isDashboard) return created;
        const widgets = await DashboardService.getDashboardWidgets(created.id, null, undefined, alerts);
        if (widgets.length === 0) await copyWidgets(original, created.id, before.tabIds);
        return created;
      },
      change: (created, changes) => changeCreated(created, changes),
    },
    settings,
  );
}
