import type { SolutionModel } from '@/model/solutions/SolutionModel';
import { getStores } from '@/stores/getStores';
import { getActionData, Stream, WebsocketAction, WebsocketType } from '../WebSocketMessage';
import type { HandlerEntry } from '../wsMessageHandler';

export const solutionHandler: HandlerEntry[] = [
  [
    (message) => {
      const { entity } = getActionData<{ entity: SolutionModel }>(message);
      if (entity) getStores().solutionListStore.upsertSolution(entity);
    },
    Stream.entityUpdates,
    WebsocketAction.entityCreated,
    WebsocketType.solution,
  ],
  [
    (message) => {
      const { update } = getActionData<{ update: Partial<SolutionModel> & { id: string } }>(message);
      if (!update) return;
      const { id, ...changes } = update;
      getStores().solutionListStore.updateSolutionPartially(id, changes);
    },
    Stream.entityUpdates,
    WebsocketAction.entityChanged,
    WebsocketType.solution,
  ],
];
