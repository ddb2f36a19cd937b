import { website } from '@/api/website';
import { i18n } from '@/i18n/i18n';
import { reportReloading } from '@/live/reportReloading';
import type { ReportModel } from '@/model/reports/ReportModel';
import { share } from '@/platform/share';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { useStores } from '@/stores/useStores';

/** Opens the system's share sheet with the web link of a report, record or comment. */
export function useShare(recordId?: string, commentId?: string) {
  const { accountStore, applicationListStore, recordStore, reportStore } = useStores();
  const { currentSolution, currentApplication } = useRecordModalData();
  const { currentReport } = useCurrentSolution();

  const shareLink = async (getPath: () => string | undefined) => {
    const account = accountStore.currentAccount;
    const path = account && getPath();
    if (path) await share(`${website}/${account.slug}/solution/${path}`, i18n.t('common.copied'));
  };

  /**
   * A record that was opened by a link may not know its report, and one that was opened as a linked record knows that of
   * the other table: then it is the one behind the form, if any.
   */
  const getReportId = () => {
    const isOther = ({ application }: ReportModel) => application && application !== currentApplication.id;
    if (currentReport.id && !isOther(currentReport)) return currentReport.id;
    const isBehind = (report: ReportModel) => !isOther(report) && reportReloading.isShown(report.id);
    return [...reportStore.currentReport.values()].find(isBehind)?.id ?? '';
  };
  const getReportPath = () => `${currentSolution.id}/${currentApplication.id}/${getReportId()}`;
  const getRecordPath = () => getReportPath() + (recordId ? `?editRecord=${recordId}` : '');
  const getCommentPath = () => getRecordPath() + (recordId && commentId ? `&comment=${commentId}` : '');

  return {
    shareReport: () => shareLink(getReportPath),
    shareRecord: () => shareLink(getRecordPath),
    shareComment: () => shareLink(getCommentPath),
    /** The record may belong to another solution, if a linked-record field shows it. */
    shareLinkedRecord: () =>
      shareLink(() => {
        const record = recordStore.bulkRecords.get(recordId ?? '');
        const application = record && applicationListStore.applications.get(record.application_id);
        return application && `${application.solution}/${application.id}/?editRecord=${recordId}`;
      }),
  };
}
