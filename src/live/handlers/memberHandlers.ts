import { getStores } from '@/stores/getStores';
import { SpecificHandlers } from '../WebSocketMessage';
import type { HandlerEntry } from '../wsMessageHandler';

const isText = (id: unknown) => typeof id === 'string';

export const memberHandlers: HandlerEntry[] = [
  [
    ({ payload }) => {
      const ids = payload?.online_members_ids;
      if (Array.isArray(ids)) getStores().memberStore.updateOnlineMemberIds(ids.filter(isText));
    },
    SpecificHandlers.onlineMembers,
  ],
];
