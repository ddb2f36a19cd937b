import { getStores } from '@/stores/getStores';
import { SpecificHandlers } from '../WebSocketMessage';
import type { HandlerEntry } from '../wsMessageHandler';

export const memberHandlers: HandlerEntry[] = [
  [
    ({ payload }) => {
      const ids = payload?.online_members_ids;
      if (Array.isArray(ids)) getStores().memberStore.updateOnlineMemberIds(ids);
    },
    SpecificHandlers.onlineMembers,
  ],
];
