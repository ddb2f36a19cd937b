import { Modal } from '@/model/Modal';
import type { ReportModel } from '@/model/ReportModel';
import { ReportView } from '@/model/ReportView';
import { randomUUID } from '@/platform/randomUUID';
import { useReport } from '@/report-engine/useReport';
import { getStores } from '@/stores/getStores';
import { withBusy } from '@/stores/withBusy';

const TAB_ID_LENGTH = 6;

/** The copy as it is sent, and which of a dashboard's new tabs stands for which old one. */
export function createReportCopy(report: ReportModel, label: string, memberId: string) {
  // The request sends no id.
  const copy: Omit<ReportModel, 'id'> = { ...report, label, private_member: memberId };
  const tabIds: Record<string, string> = {};
  const tabs = report.dashboard?.tabs;
  if (report.view_mode === ReportView.dashboard && tabs?.tabs) {
    const newTabs = tabs.tabs.map((tab) => {
      const id = randomUUID().slice(0, TAB_ID_LENGTH);
      tabIds[tab.id] = id;
      return { ...tab, id };
    });
    copy.dashboard = { ...report.dashboard, tabs: { ...tabs, tabs: newTabs } } as ReportModel['dashboard'];
  }
  return { copy, tabIds };
}

/** Makes a copy of a report and shows it behind the list, which stays. */
export function useDuplicateReport() {
  const { duplicateReport } = useReport();
  return async (report: ReportModel, label: string) => {
    const { memberStore, reportStore } = getStores();
    const { copy, tabIds } = createReportCopy(report, label, memberStore.currentMemberId);
    reportStore.handleModal(Modal.switchReports);
    await withBusy(() => duplicateReport(copy, tabIds), { reportId: report.id });
  };
}
