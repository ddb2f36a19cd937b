/*
 * Runs the caller's latest callback from two independent effects: one compares a connection id
 * with the last one seen, the other remembers whether the device was offline.
 */
import { useEffect, useRef } from 'react';
import { network } from '@/platform/network';
import { useStores } from '@/stores/useStores';
import { useLatest } from '@/utils/useLatest';

/** Retries automatically when the network or the WebSocket has reconnected. */
export function useRetryWhenConnected(onRetry: () => void) {
  const { reUDID: connection } = useStores().userPreferencesStore;
  const failedOn = useRef(connection);
  const retry = useLatest(onRetry);

  useEffect(() => {
    if (failedOn.current === connection) return;
    failedOn.current = connection;
    retry.current();
  }, [connection, retry]);

  useEffect(() => {
    let wasOffline = false;
    const check = async () => {
      const isOffline = await network.isOffline().catch(() => undefined);
      if (wasOffline && isOffline === false) retry.current();
      // A failed check gives undefined and keeps the last known state, so offline, undefined,
      // online still ends in a retry.
      wasOffline = isOffline ?? wasOffline;
    };
    void check();
    return network.onMayHaveChanged(() => void check());
  }, [retry]);
}
