import { solutionRepairs } from '@/api/solutionRepairs';
import { getStores } from '@/stores/getStores';
import { forgetAllAsked } from '@/stores/missing';
import { getActionData, Stream, WebsocketAction, WebsocketType } from '../WebSocketMessage';
import type { HandlerEntry } from '../wsMessageHandler';

export const solutionHandler: HandlerEntry[] = [
  [
    (message) => {
      const solution = solutionRepairs.item(getActionData(message).entity);
      if (!solution) return;
      getStores().solutionListStore.upsertSolution(solution);
      // Its tables were refused until now.
      forgetAllAsked(['application']);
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
      getStores().solutionListStore.updateSolutionPartially(id, changes);
    },
    Stream.entityUpdates,
    WebsocketAction.entityChanged,
    WebsocketType.solution,
  ],
];
