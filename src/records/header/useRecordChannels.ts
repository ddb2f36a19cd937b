import { useEffect, useRef } from 'react';
import { subscribers } from '@/live/subscribers';
import { useStores } from '@/stores/useStores';

/** Subscribes to the open record's updates, and tells others that the member is viewing it. */
export function useRecordChannels(recordId: string | undefined) {
  const { reUDID } = useStores().userPreferencesStore;
  const undo = useRef<(() => void)[]>([]);

  useEffect(() => {
    if (!recordId) return;
    const { updateRecord, recordComments, startEditRecord } = subscribers.recordSubscribers;
    // After a reconnect, the old subscriptions no longer exist: do not unsubscribe from them.
    undo.current = [updateRecord(recordId), recordComments(recordId), startEditRecord(recordId)];
  }, [recordId, reUDID]);

  useEffect(() => {
    if (!recordId) return;
    return () => undo.current.forEach((end) => end());
  }, [recordId]);
}
