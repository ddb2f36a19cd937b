/*
 * Stores the pushed list of online member ids, then asks for the members that the store lacks or
 * still holds as invited.
 */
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
      // Without an array the stored online ids stay as they are, whereas an empty array replaces
      // them.
      if (!Array.isArray(ids)) return;
      const { memberStore } = getStores();
      const online = ids.filter(isText);
      memberStore.updateOnlineMemberIds(online);
      for (const id of online) {
        // Has just joined, or accepted an invitation.
        const member = memberStore.membersById.peek(id);
        if (!member || member.status?.value === MemberStatuses.invited) askFor('member', id, true);
      }
    },
    SpecificHandlers.onlineMembers,
  ],
];
