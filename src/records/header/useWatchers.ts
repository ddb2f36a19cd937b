import { useStores } from '@/stores/useStores';

/** The members who have the record open, each once, even with several devices. */
export function useWatchers(recordId: string | undefined) {
  const { watchers } = useStores().recordWatchersStore;
  // The store may still hold the watchers of another record.
  const own = watchers.filter((watcher) => watcher.recordId === recordId);
  return { memberIds: [...new Set(own.map(({ memberId }) => memberId))], isShared: own.length > 1 };
}
