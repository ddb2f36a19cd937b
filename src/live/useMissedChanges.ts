import { useEffect, useRef } from 'react';
import { useStores } from '@/stores/useStores';
import { useLatest } from '@/utils/useLatest';
import { catchUp } from './catchUp';

/**
 * Changes made while disconnected are never pushed. Call this in the observer component of every screen that shows
 * pushed data, with a function that loads it again: it runs after each reconnect, until it works.
 */
export function useMissedChanges(load: () => Promise<void>): void {
  const { reUDID: connection } = useStores().userPreferencesStore;
  const loadedFor = useRef(connection);
  const latest = useLatest(load);

  useEffect(() => {
    if (loadedFor.current === connection) return;
    let isWanted = true;
    void catchUp(
      async () => {
        await latest.current();
        if (isWanted) loadedFor.current = connection;
      },
      () => isWanted,
    );
    return () => {
      isWanted = false;
    };
  }, [connection, latest]);
}
