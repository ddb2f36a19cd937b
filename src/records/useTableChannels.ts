import { reloadApplication } from '@/live/loadApplication';
import { useFollowedTable } from '@/live/useFollowedTable';
import { useMissedChanges } from '@/live/useMissedChanges';

/** Receives the changes of the form's table, which is not always the open one: My Work opens records of any table. */
export function useTableChannels(applicationId: string) {
  useFollowedTable(applicationId);
  useMissedChanges(async () => {
    await reloadApplication(applicationId);
  });
}
