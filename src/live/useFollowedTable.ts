import { useEffect } from 'react';
import { getStores } from '@/stores/getStores';
import { useStores } from '@/stores/useStores';
import { renewApplication } from './loadApplication';
import { subscribers } from './subscribers';

const { isFollowed, recordTitles, recordsUpdate } = subscribers.applicationSubscribers;

/**
 * Receives what others change in a table and its records while these are shown. What they have changed before was not
 * pushed, so the table's fields are loaded again. Call it in an observer.
 *
 * @param showsFields false when only titles are shown
 */
export function useFollowedTable(applicationId: string, showsFields = true): void {
  const { reUDID: connection } = useStores().userPreferencesStore;

  // Runs before the subscription below.
  useEffect(() => {
    const isHeld = getStores().applicationListStore.applications.has(applicationId);
    if (showsFields && isHeld && !isFollowed(applicationId)) renewApplication(applicationId);
  }, [applicationId, showsFields]);

  // Subscriptions are lost on disconnect: subscribe again after each reconnect.
  useEffect(() => {
    if (!applicationId) return undefined;
    return showsFields ? recordsUpdate(applicationId) : recordTitles(applicationId);
  }, [applicationId, connection, showsFields]);
}

/** Receives the changed titles of records in these tables, to which the shown records link. Call it in an observer. */
export function useFollowedTitles(applicationIds: readonly string[]): void {
  const { reUDID: connection } = useStores().userPreferencesStore;
  const ids = applicationIds.join();
  useEffect(() => {
    const stops = ids ? ids.split(',').map(recordTitles) : [];
    return () => stops.forEach((stop) => stop());
  }, [ids, connection]);
}
