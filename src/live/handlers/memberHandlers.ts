import { MemberStatuses } from '@/model/people/MemberStatuses';
import { getStores } from '@/stores/getStores';
import { askFor } from '@/stores/missing';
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
      // Who is unknown has just joined: reading them asks for them. Who was only invited has accepted.
      for (const id of online) {
        if (memberStore.membersById.get(id)?.status?.value === MemberStatuses.invited) askFor('member', id);
      }
    },
    SpecificHandlers.onlineMembers,
  ],
];
