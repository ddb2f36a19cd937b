import { Modal } from '@/model/records/Modal';
import type { ReportModel } from '@/model/reports/ReportModel';
import type { ReportView } from '@/model/reports/ReportView';
import { navigate } from '@/navigation/navigationRef';
import { SolutionScreens } from '@/navigation/routes';
import { createReportTemplate } from '@/report-engine/createReportTemplate';
import { openFolder } from '@/report-engine/openFolder';
import { useReport } from '@/report-engine/useReport';
import type { Change } from '@/stores/changeStored';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';

/** Creates a report on the platform and opens it. Rejects when it could not be created. */
export function useCreateReport() {
  const { localStorageStore, reportListStore, reportStore } = useStores();
  const { applicationId, solutionId, setReportId } = useCurrentSolution();
  const { applicationReports, createReport } = useReport();

  /** @param change what differs from a report with the default settings */
  return async (view: ReportView, folderId?: string, change?: Change<ReportModel>) => {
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
    openFolder(report);
    reportListStore.addReport(report);
    reportStore.setCurrentReport(report);
    setReportId(report.id);
    reportStore.setReportView(report.id, report.view_mode);
    reportStore.handleModal(Modal.switchReports);
    await localStorageStore.setHistoryData(solutionId, applicationId, report.id);
    navigate(SolutionScreens.solutionView, { mainSolutionId: solutionId });
  };
}
