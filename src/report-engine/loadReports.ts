import { quietly } from '@/api/api';
import { SolutionService } from '@/api/SolutionService';
import { loadBeneathPushes } from '@/live/loadBeneathPushes';
import { WebsocketType } from '@/live/WebSocketMessage';
import type { ReportModel } from '@/model/reports/ReportModel';
import { getStores } from '@/stores/getStores';
import { canSaveSettings } from './useReport';

/** Loads an application's reports again, with the changes that others have made to those that are open. */
export async function loadReports(applicationId: string, isWanted: () => boolean): Promise<void> {
  const store = (reports: ReportModel[]) => {
    const { reportListStore, reportStore } = getStores();
    reportListStore.setReports(reports);
    for (const report of reports) {
      const held = reportStore.currentReport.get(report.id);
      if (!held) continue;
      // Settings that this member cannot save exist only on this device.
      const { state, map_state, kanban_state } = canSaveSettings(report) ? report : held;
      reportStore.setCurrentReport({ ...report, state, map_state, kanban_state });
    }
  };
  const load = () => SolutionService.getReportsByApplication(applicationId, quietly);
  await loadBeneathPushes([WebsocketType.report], load, store, isWanted);
}
