import { getStores } from '@/stores/getStores';
import { SpecificHandlers } from '../WebSocketMessage';
import type { HandlerEntry } from '../wsMessageHandler';

const isText = (id: unknown) => typeof id === 'string';

export const memberHandlers: HandlerEntry[] = [
  [
    ({ payload }) => {
      const ids = payload?.online_members_ids;
      if (!Array.isArray(ids)) return;
      const { memberStore } = getStores();
      const online = ids.filter(isText);
      memberStore.updateOnlineMemberIds(online);
      // Who is unknown has just joined: reading them asks for them.
      for (const id of online) memberStore.membersById.get(id);
    },
    SpecificHandlers.onlineMembers,
  ],
];
