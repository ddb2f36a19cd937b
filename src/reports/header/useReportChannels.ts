/*
 * Keeps the open table current for as long as the header is mounted. Two effects subscribe to the
 * solution and to the table, and end their subscriptions when an id or the connection changes or
 * the header unmounts. Two hooks receive the functions that load again: useMissedChanges the full
 * reload, useRenewed the one for records alone. The full reload goes from the outside in, and the
 * records come last.
 */
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { quietly } from '@/api/api';
import { reloadApplication } from '@/live/loadApplication';
import { subscribers } from '@/live/subscribers';
import { useMissedChanges } from '@/live/useMissedChanges';
import { useRenewed } from '@/live/useRenewed';
import { dependsOnDay } from '@/model/reports/dependsOnDay';
import { ReportView } from '@/model/reports/ReportView';
import { loadFolders } from '@/report-engine/initFolders';
import { loadReports } from '@/report-engine/loadReports';
import { REPORT_ON_SCREEN, watchLoads } from '@/report-engine/newestLoad';
import { loadAppList } from '@/report-engine/useCurrentApplication';
import { loadRecords } from '@/report-engine/useRecords';
import { useTagFields } from '@/report-engine/useTagFields';
import { getStores } from '@/stores/getStores';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';

/** Subscribes to changes by other members in the open table, and to the list of who else views it. */
export function useReportChannels() {
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const { accountStore, solutionStore, userPreferencesStore } = useStores();
  const { solutionId, applicationId, currentReport } = useCurrentSolution();
  // Subscriptions are lost on disconnect: subscribe again after each reconnect.
  const { reUDID: connection } = userPreferencesStore;
  const { accountId } = accountStore;

  useEffect(() => {
    if (!solutionId || !applicationId) return;
    const unsubscribe = subscribers.solutionSubscribers.recordMigration(solutionId, applicationId);
    const forgetListener = navigation.addListener('beforeRemove', () => {
      // Read when the screen is removed, so the template id is the one of that moment and not of
      // the time the effect ran.
      const { solutionListStore, solutionTemplateStore } = getStores();
      const { solutionTemplateId } = solutionTemplateStore;
      // isFocused is the value from the render that ran the effect. That is why it is a
      // dependency, although each change of focus then subscribes anew.
      if (isFocused && solutionTemplateId) solutionListStore.deleteSolution(solutionTemplateId);
    });
    return () => {
      forgetListener();
      unsubscribe();
    };
  }, [solutionId, applicationId, isFocused, connection, navigation]);

  useEffect(() => {
    // The account id is not passed on, but without an account there is no subscription, and
    // another account subscribes again.
    if (!accountId || !applicationId) return;
    return subscribers.applicationSubscribers.applicationUpdate(applicationId);
  }, [accountId, applicationId, connection]);

  const filter = currentReport.state?.filterWindow?.new_filters;
  useMissedChanges(useLoadAgain(), dependsOnDay(filter));
  useRenewed(useReloadRecords(), { filter, isReady: !solutionStore.isLoading });
}

/** Loads again what others may have changed in the open table and its current report. */
function useLoadAgain() {
  const { solutionId, applicationId, reportId } = useCurrentSolution();
  const { fetchAllTagsLabel } = useTagFields();
  const reloadRecords = useReloadRecords();

  return async () => {
    const { reportStore, solutionStore, solutionTemplateStore } = getStores();
    if (!applicationId || !reportStore.getCurrentReport(reportId).id) return;
    // While another solution is open above this one, the stores have its data. This screen loads its own again on return.
    if (solutionStore.mainSolutionId !== solutionId) return;
    // Taken before the first request, so that it covers the whole sequence. It is asked after the
    // table, handed to the loaders of reports and folders, and asked once more before the records.
    const isStillOpen = watchLoads(REPORT_ON_SCREEN);
    if (!solutionTemplateStore.solutionTemplateId) await loadAppList(solutionId, quietly);
    if (!(await reloadApplication(applicationId)) || !isStillOpen()) return;
    // These three do not wait for each other, but the records wait for all of them. If one
    // rejects, the records are not loaded.
    await Promise.all([
      loadReports(applicationId, isStillOpen),
      loadFolders({ applicationId, solutionId }, isStillOpen, quietly),
      fetchAllTagsLabel(quietly),
    ]);
    if (isStillOpen()) await reloadRecords();
  };
}

function useReloadRecords() {
  const { applicationId, reportId, isScreenMode } = useCurrentSolution();
  return async () => {
    // Read from the store at the time of the call, because the reload before it may have replaced
    // the report.
    const { id, view_mode: viewMode } = getStores().reportStore.getCurrentReport(reportId);
    if (!id || viewMode === ReportView.dashboard) return;
    await loadRecords(applicationId, reportId, !isScreenMode, quietly);
  };
}
