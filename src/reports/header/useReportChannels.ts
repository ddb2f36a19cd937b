import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { subscribers } from '@/live/subscribers';
import { ReportView } from '@/model/reports/ReportView';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { useRecords } from '@/report-engine/useRecords';
import { getStores } from '@/stores/getStores';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';

/** Subscribes to changes by other members in the open table, and to the list of who else views it. */
export function useReportChannels() {
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const { accountStore, userPreferencesStore } = useStores();
  const { solutionId, applicationId } = useCurrentSolution();
  // Subscriptions are lost on disconnect: subscribe again after each reconnect.
  const { reUDID: connection } = userPreferencesStore;
  const { accountId } = accountStore;

  useEffect(() => {
    if (!solutionId || !applicationId) return;
    const unsubscribe = subscribers.solutionSubscribers.recordMigration(solutionId, applicationId);
    const forgetListener = navigation.addListener('beforeRemove', () => {
      const { solutionListStore, solutionTemplateStore } = getStores();
      const { solutionTemplateId } = solutionTemplateStore;
      if (isFocused && solutionTemplateId) solutionListStore.deleteSolution(solutionTemplateId);
    });
    return () => {
      forgetListener();
      unsubscribe();
    };
  }, [solutionId, applicationId, isFocused, connection, navigation]);

  useEffect(() => {
    if (!accountId || !applicationId) return;
    return subscribers.applicationSubscribers.applicationUpdate(applicationId);
  }, [accountId, applicationId, connection]);

  useMissedChanges(connection);
}

/** Changes made while disconnected are never pushed: reload the records after a reconnect. */
function useMissedChanges(connection: string) {
  const { applicationId, reportId, currentReport } = useCurrentSolution();
  const { setApplicationDataInit } = useRecords();
  const known = useRef(connection);
  useEffect(() => {
    if (known.current === connection) return;
    known.current = connection;
    if (!applicationId || !currentReport.id || currentReport.view_mode === ReportView.dashboard) return;
    setApplicationDataInit(applicationId, reportId).catch((error: unknown) =>
      ErrorReportingService.captureException(error, { applicationId, reportId }),
    );
  });
}
