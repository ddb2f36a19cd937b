import { website } from '@/api/website';
import { share } from '@/platform/share';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useRecordModalData } from '@/stores/useRecordModalData';
import { useStores } from '@/stores/useStores';

/** Opens the system's share sheet with the web link of a report, record or comment. */
export function useShare(recordId?: string, commentId?: string) {
  const { accountStore, applicationListStore, recordStore } = useStores();
  const { currentSolution, currentApplication } = useRecordModalData();
  const { currentReport } = useCurrentSolution();

  const shareLink = async (getPath: () => string | undefined) => {
    const account = accountStore.currentAccount;
    const path = account && getPath();
    if (path) await share(`${website}/${account.slug}/solution/${path}`);
  };

  const reportPath = `${currentSolution.id}/${currentApplication.id}/${currentReport.id}`;
  const recordPath = recordId ? `${reportPath}?editRecord=${recordId}` : reportPath;
  const commentPath = recordId && commentId ? `${recordPath}&comment=${commentId}` : recordPath;

  return {
    shareReport: () => shareLink(() => reportPath),
    shareRecord: () => shareLink(() => recordPath),
    shareComment: () => shareLink(() => commentPath),
    /** The record may belong to another solution, if a linked-record field shows it. */
    shareLinkedRecord: () =>
      shareLink(() => {
        const record = recordStore.bulkRecords.get(recordId ?? '');
        const application = record && applicationListStore.applications.get(record.application_id);
        return application && `${application.solution}/${application.id}/?editRecord=${recordId}`;
      }),
  };
}
