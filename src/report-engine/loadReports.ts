import { quietly } from '@/api/api';
import { SolutionService } from '@/api/SolutionService';
import { heldReport } from '@/live/heldReport';
import { loadBeneathPushes } from '@/live/loadBeneathPushes';
import { renew } from '@/live/renew';
import { WebsocketType } from '@/live/WebSocketMessage';
import type { ReportModel } from '@/model/reports/ReportModel';
import { reapplyChanges } from '@/stores/changeStored';
import { getStores } from '@/stores/getStores';
import { loadFolders } from './initFolders';
import { REPORT_ON_SCREEN, watchLoads } from './newestLoad';

/** Loads an application's reports again, with the changes that others have made to those that are open. */
export async function loadReports(applicationId: string, isWanted: () => boolean): Promise<void> {
  const store = (reports: ReportModel[]) => {
    const { reportListStore, reportStore } = getStores();
    reportListStore.setReports(reports);
    for (const report of reports) {
      if (!reportStore.currentReport.has(report.id)) continue;
      reportStore.setCurrentReport(report);
      reapplyChanges(heldReport(report.id));
    }
  };
  const load = () => SolutionService.getReportsByApplication(applicationId, quietly);
  await loadBeneathPushes([WebsocketType.report], load, store, isWanted);
}

/** Call this when the list of an application's reports comes on the screen: changes of folders are not pushed. */
export function renewReports(solutionId: string, applicationId: string): void {
  const isStillOpen = watchLoads(REPORT_ON_SCREEN);
  const load = () =>
    Promise.all([
      loadReports(applicationId, isStillOpen),
      loadFolders({ applicationId, solutionId }, isStillOpen, quietly),
    ]);
  void renew(`reports of ${applicationId}`, load);
}
