import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { subscribers } from '@/live/subscribers';
import { getStores } from '@/stores/getStores';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';

/**
 * Has the platform send what other members change in the table that is open, and who else looks at it.
 * Call it inside `observer`.
 */
export function useReportChannels() {
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const { accountStore, userPreferencesStore } = useStores();
  const { solutionId, applicationId } = useCurrentSolution();
  // A new connection knows no subscriptions.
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
}
