import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { subscribers } from '@/live/subscribers';
import { useStores } from '@/stores/useStores';

/** Renders nothing: receives what others change in a table whose records are shown as links. */
export const FollowRecords = observer(function FollowRecords({ applicationId }: { applicationId: string }) {
  const { reUDID: connection } = useStores().userPreferencesStore;
  // Subscriptions are lost on disconnect: subscribe again after each reconnect.
  useEffect(
    () => subscribers.applicationSubscribers.recordsUpdate(applicationId),
    [applicationId, connection],
  );
  return null;
});
