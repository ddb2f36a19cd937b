import type { ReportModel } from '@/model/reports/ReportModel';
import { ReportView } from '@/model/reports/ReportView';
import { randomUUID } from '@/platform/randomUUID';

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
