import { Modal } from '@/model/records/Modal';
import type { ReportModel } from '@/model/reports/ReportModel';
import type { ReportView } from '@/model/reports/ReportView';
import { watchScreen } from '@/navigation/watchScreen';
import { createReportTemplate } from '@/report-engine/createReportTemplate';
import { useReport } from '@/report-engine/useReport';
import { useSwitchReport } from '@/report-engine/useSwitchReport';
import type { Change } from '@/stores/changeStored';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';

/** Creates a report on the platform and opens it. Rejects when it could not be created. */
export function useCreateReport() {
  const { reportListStore, reportStore } = useStores();
  const { applicationId, solutionId } = useCurrentSolution();
  const { applicationReports, createReport } = useReport();
  const { switchReport } = useSwitchReport();

  /** @param change what differs from a report with the default settings */
  return async (view: ReportView, folderId?: string, change?: Change<ReportModel>) => {
    const isStillHere = watchScreen();
    const template = createReportTemplate(
      solutionId,
      applicationId,
      view,
      applicationReports(applicationId),
      view,
      undefined,
      folderId,
    );
    const report = await createReport(change ? change({ ...template, id: '' }) : template);
    reportListStore.addReport(report);
    if (!isStillHere()) return;
    reportStore.handleModal(Modal.switchReports);
    // The report before may have had a filter, and only its records are here.
    void switchReport(report);
  };
}
