import { useEffect, useRef } from 'react';
import { subscribers } from '@/live/subscribers';
import { useStores } from '@/stores/useStores';

/** Keeps the open record's pushes coming and tells others that the member is at work on it. */
export function useRecordChannels(recordId: string | undefined) {
  const { commentStore, userPreferencesStore } = useStores();
  const { reUDID } = userPreferencesStore;
  const undo = useRef<(() => void)[]>([]);

  useEffect(() => {
    if (!recordId) return;
    const { updateRecord, recordComments, startEditRecord } = subscribers.recordSubscribers;
    // A new connection knows nothing of the old one's channels: there is nothing to take back.
    undo.current = [updateRecord(recordId), recordComments(recordId), startEditRecord(recordId)];
  }, [recordId, reUDID]);

  useEffect(() => {
    if (!recordId) return;
    // What was pushed for a record that is no longer open counts for none.
    commentStore.setCommentsCount(0);
    return () => {
      undo.current.forEach((end) => end());
      commentStore.setCommentsCount(0);
    };
  }, [recordId, commentStore]);
}
