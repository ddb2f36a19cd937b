import type { ReportModel } from '@/model/reports/ReportModel';
import { ReportView } from '@/model/reports/ReportView';
import { randomUUID } from '@/platform/randomUUID';

const TAB_ID_LENGTH = 6;

/** The request body of the copy, and a mapping from the old to the new tab ids of a dashboard. */
export function createReportCopy(report: ReportModel, label: string, memberId: string) {
  const copy: Omit<ReportModel, 'id'> = {
    // The platform assigns the id.
    ...report,
    label,
    private_member: memberId,
    owner: memberId,
    // Members copy a locked report to change it, and the app cannot unlock one.
    is_locked: false,
    is_default: false,
  };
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
