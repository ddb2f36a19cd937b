import { when } from 'mobx';
import { ReportService } from '@/api/ReportService';
import { SolutionService } from '@/api/SolutionService';
import { heldReport } from '@/live/heldReport';
import { loadBeneathPushes } from '@/live/loadBeneathPushes';
import { WebsocketType } from '@/live/WebSocketMessage';
import { PRIVATE_FOLDER_ID } from '@/model/reports/reportFolders';
import type { ReportModel } from '@/model/reports/ReportModel';
import { ReportView } from '@/model/reports/ReportView';
import type { ApplicationModel } from '@/model/solutions/ApplicationModel';
import { changeStored, forgetChanges } from '@/stores/changeStored';
import { getStores } from '@/stores/getStores';
import { useSolutionIdContext } from '@/stores/SolutionIdContext';
import { sortBy } from '@/utils/sortBy';
import { createReportTemplate } from './createReportTemplate';
import { REPORT_ON_SCREEN, watchLoads } from './newestLoad';
import { copyReport, createReport } from './newReports';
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
        // If somebody has deleted the application, the solution's screen says so.
        const reports = await SolutionService.getReportsByApplication(application.id, { mayBeDeleted: true });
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

    createReport,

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
      tabIdsMapping?: Record<string, string>,
      listed?: ReadonlySet<string>,
    ) {
      const report = await copyReport(original, copy, tabIdsMapping, listed);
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
