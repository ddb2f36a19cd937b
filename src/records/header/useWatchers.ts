import { useStores } from '@/stores/useStores';

/** The members who have the record open, each once. Call it inside `observer`. */
export function useWatchers(recordId: string | undefined): string[] {
  const { watchers } = useStores().recordWatchersStore;
  // The store holds the watchers of whichever record was joined last.
  const own = watchers.filter((watcher) => watcher.recordId === recordId);
  return [...new Set(own.map(({ memberId }) => memberId))];
}
