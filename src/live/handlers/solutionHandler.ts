import { solutionRepairs } from '@/api/solutionRepairs';
import type { SolutionModel } from '@/model/solutions/SolutionModel';
import { getStores } from '@/stores/getStores';
import { getActionData, Stream, WebsocketAction, WebsocketType } from '../WebSocketMessage';
import type { HandlerEntry } from '../wsMessageHandler';

export const solutionHandler: HandlerEntry[] = [
  [
    (message) => {
      const { entity } = getActionData<{ entity: SolutionModel }>(message);
      const solution = entity && solutionRepairs.item(entity);
      if (solution) getStores().solutionListStore.upsertSolution(solution);
    },
    Stream.entityUpdates,
    WebsocketAction.entityCreated,
    WebsocketType.solution,
  ],
  [
    (message) => {
      const { update } = getActionData<{ update: Partial<SolutionModel> & { id: string } }>(message);
      if (!update) return;
      const { id, ...changes } = solutionRepairs.changes(update);
      getStores().solutionListStore.updateSolutionPartially(id, changes);
    },
    Stream.entityUpdates,
    WebsocketAction.entityChanged,
    WebsocketType.solution,
  ],
];
