import { reaction } from 'mobx';
import { useEffect } from 'react';
import { getReportName } from '@/model/reports/getReportName';
import { useSwitchReport } from '@/report-engine/useSwitchReport';
import { tellNoticed } from '@/stores/noticeDeleted';
import { useSolutionIdContext } from '@/stores/SolutionIdContext';
import { useStores } from '@/stores/useStores';
import { useLatest } from '@/utils/useLatest';
import { useSwitchApplication } from '../strip/useSwitchApplication';

/**
 * When someone else deletes the open view or makes it private, says so and shows the first one that remains. Without one, the
 * table opens again, and the member gets a view of their own.
 */
export function useLeaveDeletedReport() {
  const { reportListStore, reportStore, solutionStore } = useStores();
  const { applicationId, reportId } = useSolutionIdContext();
  const { switchReport } = useSwitchReport();
  const switchApplication = useSwitchApplication();
  const leave = useLatest(() => {
    const [next] = [...reportListStore.publicReports, ...reportListStore.privateReports];
    tellNoticed(getReportName(reportStore.getCurrentReport(reportId)));
    void (next ? switchReport(next, false) : switchApplication(applicationId));
  });
  useEffect(
    () =>
      reaction(
        () => {
          const { reports } = reportListStore;
          const isOpen =
            !solutionStore.isLoading &&
            reportStore.getCurrentReport(reportId).application === applicationId &&
            (reports[0]?.application ?? applicationId) === applicationId;
          if (!isOpen) return undefined;
          if (reports.some(({ id }) => id === reportId)) return 'listed';
          return reports.length > 0 ? 'gone' : 'empty';
        },
        (state, before) => {
          // The list is also empty when it could not be loaded.
          if (state === 'gone' || (state === 'empty' && before === 'listed')) leave.current();
        },
      ),
    [applicationId, reportId, leave, reportListStore, reportStore, solutionStore],
  );
}
