import { Modal } from '@/model/records/Modal';
import type { ReportModel } from '@/model/reports/ReportModel';
import { useReport } from '@/report-engine/useReport';
import { getStores } from '@/stores/getStores';
import { withBusy } from '@/stores/withBusy';
import { createReportCopy } from './createReportCopy';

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
