import { observer } from 'mobx-react-lite';
import { useFollowedTable } from '@/live/useFollowedTable';

/** Renders nothing: receives what others change in a table whose records are shown as links. */
export const FollowRecords = observer(function FollowRecords({
  applicationId,
  hasCards,
}: {
  applicationId: string;
  hasCards: boolean;
}) {
  useFollowedTable(applicationId, hasCards);
  return null;
});
