import { when } from 'mobx';
import type { AlertOption } from '@/api/api';
import { DashboardService } from '@/api/DashboardService';
import { ReportService } from '@/api/ReportService';
import { findNew, sendOnce } from '@/api/sendOnce';
import { SolutionService } from '@/api/SolutionService';
import { heldReport } from '@/live/heldReport';
import { loadBeneathPushes } from '@/live/loadBeneathPushes';
import { WebsocketType } from '@/live/WebSocketMessage';
import { PRIVATE_FOLDER_ID } from '@/model/reports/reportFolders';
import type { ReportModel } from '@/model/reports/ReportModel';
import { ReportView } from '@/model/reports/ReportView';
import type { ApplicationModel } from '@/model/solutions/ApplicationModel';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { changeStored, forgetChanges } from '@/stores/changeStored';
import { getStores } from '@/stores/getStores';
import { useSolutionIdContext } from '@/stores/SolutionIdContext';
import { getRoleCapabilities } from '@/stores/useWorkspacePermissions';
import { sortBy } from '@/utils/sortBy';
import { createReportTemplate } from './createReportTemplate';
import { getIsReportCanBeUpdate } from './getIsReportCanBeUpdate';
import { REPORT_ON_SCREEN, watchLoads } from './newestLoad';
import { sharedReport } from './sharedReport';
import { useSwitchReport } from './useSwitchReport';

/** Milliseconds for the members to arrive when a table opens before them. */
const LONGEST_WAIT = 30_000;

function getReportsInOrder(reports: readonly ReportModel[], applicationId: string): ReportModel[] {
  return sortBy(
    reports.filter((report) => report.application === applicationId),
    (report) => report.order,
  );
}

async function getCurrentReports(application: ApplicationModel): Promise<ReportModel[]> {
  return getReportsInOrder(await SolutionService.getReportsByApplication(application.id), application.id);
}

async function createFirstReport(solutionId: string, applicationId: string): Promise<ReportModel> {
  // It is private: without its owner, everybody would get it.
  const { memberStore } = getStores();
  await when(() => memberStore.currentMemberId !== '', { timeout: LONGEST_WAIT });
  return ReportService.createReport(
    createReportTemplate(
      solutionId,
      applicationId,
      'grid',
      [],
      ReportView.grid,
      ['title'],
      PRIVATE_FOLDER_ID,
    ),
  );
}

/**
 * Whether the member's changes to the report's settings are saved for everybody. Otherwise they stay on the device: those
 * of locked reports and templates, and those of a shared report that somebody else owns, unless the member manages the
 * solution.
 */
export function canSaveSettings(report: ReportModel): boolean {
  const { memberStore, solutionListStore, solutionTemplateStore } = getStores();
  if (report.is_locked || solutionTemplateStore.solutionTemplateId) return false;
  const { currentMemberId, memberRole } = memberStore;
  const { permissions } = solutionListStore.currentSolution(report.solution);
  const isOwner = permissions?.owners?.includes(currentMemberId) ?? false;
  const { canEditReport } = getRoleCapabilities(memberRole, isOwner);
  return getIsReportCanBeUpdate(report, currentMemberId, memberRole, canEditReport);
}

const getHeldIds = () => new Set(getStores().reportListStore.reports.map(({ id }) => id));

/** The report that a request has created although its answer was lost. */
async function findCreated(
  { application = '', label, view_mode }: Partial<ReportModel>,
  idsBefore: ReadonlySet<string>,
  alerts?: AlertOption,
): Promise<ReportModel | undefined> {
  const stored = await SolutionService.getReportsByApplication(application, alerts);
  return findNew(stored, idsBefore, (report) => report.label === label && report.view_mode === view_mode);
}

async function changeCreated(created: ReportModel, changes: Partial<ReportModel>): Promise<ReportModel> {
  await ReportService.updateReport(changes, created.id);
  return { ...created, ...changes };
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

/** Creates, renames, publishes and deletes reports, and selects the one that an application opens with. */
export function useReport() {
  const { setReportId } = useSolutionIdContext();
  const { switchReport } = useSwitchReport();

  return {
    getCurrentReports,

    /**
     * Loads the application's reports and makes one of them current: the first of the given ids that exists,
     * else its first report. Creates a report when there is none.
     */
    async setCurrentReport(
      solutionId: string,
      application: ApplicationModel,
      ...reportIds: (string | undefined)[]
    ): Promise<ReportModel> {
      const isNewest = watchLoads(REPORT_ON_SCREEN);
      const load = async () => {
        const reports = await SolutionService.getReportsByApplication(application.id);
        const candidates = getReportsInOrder(reports, application.id);
        const wanted = reportIds.map((id) => candidates.find((report) => report.id === id)).find(Boolean);
        const report = wanted ?? candidates[0];
        if (report) return { reports, report };
        const first = await createFirstReport(solutionId, application.id);
        return { reports: [...reports, first], report: first };
      };
      const store = ({ reports, report }: Awaited<ReturnType<typeof load>>) => {
        const { reportListStore, reportStore } = getStores();
        for (const { id } of reports) forgetChanges(heldReport(id));
        reportListStore.setReports(reports);
        reportStore.setCurrentReport(report);
        reportStore.setReportView(report.id, report.view_mode);
      };
      const { report } = await loadBeneathPushes([WebsocketType.report], load, store, isNewest);
      if (isNewest()) setReportId(report.id);
      return report;
    },

    createReport({ label, order, ...others }: Partial<ReportModel>): Promise<ReportModel> {
      const settings: Partial<ReportModel> = others;
      const { application, view_mode } = settings;
      return sendOnce(
        `new ${view_mode} of ${application}`,
        {
          // The next attempt would take another name, once the list has the new report.
          getBefore: () => ({ ids: getHeldIds(), label, order }),
          send: (sent, before) =>
            ReportService.createReport({ ...sent, label: before.label, order: before.order }),
          findDone: (sent, before, alerts) =>
            findCreated({ ...sent, label: before.label }, before.ids, alerts),
          change: (created, changes) => changeCreated(created, changes),
        },
        settings,
      );
    },

    /** Rejects when the request fails, or when somebody else has deleted the report. */
    editReportName: (report: ReportModel, label: string): Promise<void> =>
      changeStored(
        { ...sharedReport(report), write: () => ReportService.editReportName(report.id, label) },
        (stored) => ({ ...stored, label }),
      ),

    /** Saves a prepared copy and opens it; the widgets of a dashboard are copied too. Rejects when a request fails. */
    async duplicateReport(
      original: ReportModel,
      copy: Omit<ReportModel, 'id'>,
      tabIdsMapping: Record<string, string> = {},
    ) {
      const isDashboard = original.view_mode === ReportView.dashboard;
      const name: Partial<ReportModel> = { label: copy.label };
      const report = await sendOnce(
        `copy of report ${original.id}`,
        {
          // The ids of the tabs are new in each attempt.
          getBefore: () => ({ ids: getHeldIds(), copy, tabIdsMapping }),
          async send(sent, before) {
            const created = await ReportService.duplicateReport({ ...before.copy, ...sent });
            if (isDashboard) await copyWidgets(original, created.id, before.tabIdsMapping);
            return created;
          },
          async findDone(sent, before, alerts) {
            const created = await findCreated({ ...before.copy, ...sent }, before.ids, alerts);
            if (!created || !isDashboard) return created;
            const widgets = await DashboardService.getDashboardWidgets(created.id, null, undefined, alerts);
            if (widgets.length === 0) await copyWidgets(original, created.id, before.tabIdsMapping);
            return created;
          },
          change: (created, changes) => changeCreated(created, changes),
        },
        name,
      );
      getStores().reportListStore.addReport(report);
      void switchReport(report, false);
    },

    /** Rejects when the request fails, or when somebody else has deleted the report. */
    async changeReportVisibility(report: ReportModel, isPublic: boolean): Promise<void> {
      const shared = sharedReport(report);
      const owner = isPublic ? null : getStores().memberStore.currentMemberId;
      const write = async () => shared.setHeld(await ReportService.changeVisibility(report.id, isPublic));
      await changeStored({ ...shared, write }, (stored) => ({
        ...stored,
        is_private: !isPublic,
        private_member: owner,
      }));
    },

    async deleteReport(reportId: string): Promise<void> {
      await ReportService.deleteReport(reportId);
      getStores().reportListStore.removeReport(reportId);
    },

    applicationReports: (applicationId: string) =>
      getReportsInOrder(getStores().reportListStore.reports, applicationId),
  };
}
