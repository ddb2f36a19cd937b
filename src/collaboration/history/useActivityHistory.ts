import { useIsFocused } from '@react-navigation/native';
import { useCallback, useEffect, useMemo } from 'react';
import { ActivityHistoryService } from '@/api/ActivityHistoryService';
import { type ActivityHistoryItemModel, EmailAction } from '@/model/records/ActivityHistoryItemModel';
import { useStores } from '@/stores/useStores';
import { useLoad } from '@/ui/hooks/useLoad';

const noEntries: ActivityHistoryItemModel[] = [];

/** Loads a record's history whenever the screen gains the focus; meanwhile, the known entries stay visible. */
export function useActivityHistory(recordId = '') {
  const { activityHistoryStore, memberStore } = useStores();
  const { membersById } = memberStore;
  const isFocused = useIsFocused();

  useEffect(() => activityHistoryStore.setFilterByUser(''), [activityHistoryStore, recordId]);
  useEffect(() => {
    // The history of another record may have been open above this one.
    if (isFocused) activityHistoryStore.openRecord(recordId);
  }, [activityHistoryStore, isFocused, recordId]);

  const { isLoading, hasFailed, retry } = useLoad(
    isFocused && recordId ? recordId : undefined,
    () => ActivityHistoryService.getActivityHistory(recordId, 'record'),
    activityHistoryStore.setActivityHistory,
  );

  const isOpen = activityHistoryStore.recordId === recordId;
  const all = isOpen ? activityHistoryStore.activityHistory : noEntries;
  const filtered = isOpen ? activityHistoryStore.getActivityHistory : noEntries;
  // Only the senders of e-mails need not be members.
  const isKnown = useCallback(
    ({ action, actor_id: actor }: ActivityHistoryItemModel) =>
      action === EmailAction.reply || membersById.has(actor),
    [membersById],
  );
  return {
    entries: useMemo(() => filtered.filter(isKnown), [filtered, isKnown]),
    isEmpty: !all.some(isKnown),
    isLoading: isLoading || !isOpen,
    hasFailed,
    retry,
  };
}
