import { DashboardService } from '@/api/DashboardService';
import { ReportService } from '@/api/ReportService';
import { SolutionService } from '@/api/SolutionService';
import { loadBeneathPushes } from '@/live/loadBeneathPushes';
import { WebsocketType } from '@/live/WebSocketMessage';
import { MemberRole } from '@/model/people/MemberRole';
import { PRIVATE_FOLDER_ID } from '@/model/reports/reportFolders';
import type { ReportModel } from '@/model/reports/ReportModel';
import { ReportView } from '@/model/reports/ReportView';
import type { ApplicationModel } from '@/model/solutions/ApplicationModel';
import { getStores } from '@/stores/getStores';
import { useSolutionIdContext } from '@/stores/SolutionIdContext';
import { getRoleCapabilities } from '@/stores/useWorkspacePermissions';
import { sortBy } from '@/utils/sortBy';
import { createReportTemplate } from './createReportTemplate';
import { getIsReportCanBeUpdate } from './getIsReportCanBeUpdate';
import { REPORT_ON_SCREEN, watchLoads } from './newestLoad';
import { saveInWidget } from './saveInWidget';
import { useSwitchReport } from './useSwitchReport';

function getReportsInOrder(reports: readonly ReportModel[], applicationId: string): ReportModel[] {
  return sortBy(
    reports.filter((report) => report.application === applicationId),
    (report) => report.order,
  );
}

async function getCurrentReports(application: ApplicationModel): Promise<ReportModel[]> {
  return getReportsInOrder(await SolutionService.getReportsByApplication(application.id), application.id);
}

function createFirstReport(solutionId: string, applicationId: string): Promise<ReportModel> {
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

/** Creates, saves, publishes and deletes reports, and selects the one that an application opens with. */
export function useReport() {
  const { mode, reportId: currentReportId, setReportId } = useSolutionIdContext();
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
        reportListStore.setReports(reports);
        reportStore.setCurrentReport(report);
        reportStore.setReportView(report.id, report.view_mode);
      };
      const { report } = await loadBeneathPushes([WebsocketType.report], load, store, isNewest);
      if (isNewest()) setReportId(report.id);
      return report;
    },

    createReport: (report: Partial<ReportModel>) => ReportService.createReport(report),

    async editReportName(reportId: string, label: string): Promise<ReportModel> {
      const report = await ReportService.editReportName(reportId, label);
      getStores().reportListStore.updateReport(reportId, report);
      return report;
    },

    /** Saves a prepared copy and opens it; the widgets of a dashboard are copied too. */
    async duplicateReport(copy: Omit<ReportModel, 'id'>, tabIdsMapping: Record<string, string> = {}) {
      const { reportListStore, reportToEditStore } = getStores();
      const report = await ReportService.duplicateReport(copy);
      if (report.view_mode === ReportView.dashboard) {
        await DashboardService.duplicateWidgets({
          new_report: report.id,
          old_report: reportToEditStore.reportToEdit.id,
          tabs_ids_mapping: tabIdsMapping,
        });
      }
      reportListStore.addReport(report);
      await switchReport(report, false);
    },

    /**
     * Saves changes to a report that are already in the store. A widget's report is locked: its settings are
     * saved with the widget, and only by an account administrator.
     */
    async upsertReport(changes: Partial<ReportModel>, reportId: string): Promise<void> {
      const { memberStore, reportStore } = getStores();
      const report = reportStore.getCurrentReport(currentReportId);
      const isAdministrator = memberStore.memberRole === MemberRole.accountAdministrator;
      if (mode !== 'screen' && isAdministrator) {
        await saveInWidget(reportId, report, changes, mode === 'drillIn');
      }
      if (canSaveSettings(report)) {
        await ReportService.updateReport(changes, reportId);
      }
    },

    async changeReportVisibility(reportId: string, isPublic: boolean): Promise<ReportModel> {
      const report = await ReportService.changeVisibility(reportId, isPublic);
      getStores().reportListStore.updateReport(reportId, report);
      return report;
    },

    async deleteReport(reportId: string): Promise<void> {
      await ReportService.deleteReport(reportId);
      getStores().reportListStore.removeReport(reportId);
    },

    applicationReports: (applicationId: string) =>
      getReportsInOrder(getStores().reportListStore.reports, applicationId),
  };
}
