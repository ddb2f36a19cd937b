import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { subscribers } from '@/live/subscribers';
import { useStores } from '@/stores/useStores';

/** Subscribes to the open record's updates, and tells others that the member is viewing it. */
export function useRecordChannels(recordId: string | undefined) {
  const { reUDID } = useStores().userPreferencesStore;
  const isFocused = useIsFocused();

  useEffect(() => {
    if (!recordId) return;
    const { updateRecord, recordComments, startEditRecord } = subscribers.recordSubscribers;
    const undo = [updateRecord(recordId), recordComments(recordId), startEditRecord(recordId)];
    return () => undo.forEach((end) => end());
    // Subscriptions are lost on disconnect: subscribe again after each reconnect.
  }, [recordId, reUDID]);

  // The watchers of a record that was open above this one have replaced its own. Whoever subscribes is told all of them.
  useEffect(() => {
    if (recordId && isFocused) subscribers.recordSubscribers.updateRecord(recordId)();
  }, [recordId, isFocused]);
}
