import { useStores } from '@/stores/useStores';

/** Who has the record open. A member is one watcher, with however many devices. Call it inside `observer`. */
export function useWatchers(recordId: string | undefined) {
  const { watchers } = useStores().recordWatchersStore;
  // The store holds the watchers of whichever record was joined last.
  const own = watchers.filter((watcher) => watcher.recordId === recordId);
  return { memberIds: [...new Set(own.map(({ memberId }) => memberId))], isShared: own.length > 1 };
}
