import { Modal } from '@/model/records/Modal';
import type { ReportModel } from '@/model/reports/ReportModel';
import { useReport } from '@/report-engine/useReport';
import { getStores } from '@/stores/getStores';
import { withBusy } from '@/stores/withBusy';
import { createReportCopy } from './createReportCopy';

/** Duplicates a report and opens the copy behind the list, which stays open. */
export function useDuplicateReport() {
  const { duplicateReport } = useReport();
  return async (report: ReportModel, label: string) => {
    const { memberStore, reportStore } = getStores();
    const { copy, tabIds } = createReportCopy(report, label, memberStore.currentMemberId);
    reportStore.handleModal(Modal.switchReports);
    await withBusy(() => duplicateReport(copy, tabIds), { reportId: report.id });
  };
}
