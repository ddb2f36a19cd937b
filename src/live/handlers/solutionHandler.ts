import { solutionRepairs } from '@/api/solutionRepairs';
import { getStores } from '@/stores/getStores';
import { getAccessLevels } from '@/stores/memberPermissions';
import { askAgain } from '@/stores/missing';
import { isEqual } from '@/utils/lists';
import { getActionData, Stream, WebsocketAction, WebsocketType } from '../WebSocketMessage';
import type { HandlerEntry } from '../wsMessageHandler';

function getOwnAccess(solutionId: string) {
  const { memberStore, solutionListStore } = getStores();
  const { currentMemberId: id, memberRole: role, teams } = memberStore;
  return getAccessLevels({ id, role }, solutionListStore.currentSolution(solutionId).permissions, teams);
}

export const solutionHandler: HandlerEntry[] = [
  [
    (message) => {
      const solution = solutionRepairs.item(getActionData(message).entity);
      if (!solution) return;
      getStores().solutionListStore.upsertSolution(solution);
      // Its tables were refused until now.
      askAgain('application');
    },
    Stream.entityUpdates,
    WebsocketAction.entityCreated,
    WebsocketType.solution,
  ],
  [
    (message) => {
      const update = solutionRepairs.changes(getActionData(message).update);
      if (!update) return;
      const { id, ...changes } = update;
      const { solutionListStore } = getStores();
      const before = getOwnAccess(id);
      solutionListStore.updateSolutionPartially(id, changes);
      // The records that this member may see now are not pushed.
      if (!isEqual(getOwnAccess(id), before)) solutionListStore.countAccessChange();
    },
    Stream.entityUpdates,
    WebsocketAction.entityChanged,
    WebsocketType.solution,
  ],
];
