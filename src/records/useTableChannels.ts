import { useEffect } from 'react';
import { reloadApplication } from '@/live/loadApplication';
import { subscribers } from '@/live/subscribers';
import { useMissedChanges } from '@/live/useMissedChanges';
import { useStores } from '@/stores/useStores';

/** Receives the changes of the form's table, which is not always the open one: My Work opens records of any table. */
export function useTableChannels(applicationId: string) {
  const { reUDID: connection } = useStores().userPreferencesStore;
  // Subscriptions are lost on disconnect: subscribe again after each reconnect.
  useEffect(
    () => subscribers.applicationSubscribers.recordsUpdate(applicationId),
    [applicationId, connection],
  );
  useMissedChanges(async () => {
    await reloadApplication(applicationId);
  });
}
