import type { CommentModel } from '@/model/records/CommentModel';
import { getStores } from '@/stores/getStores';
import { getActionData, Stream, WebsocketAction, WebsocketType } from '../WebSocketMessage';
import type { HandlerEntry } from '../wsMessageHandler';

export const commentHandlers: HandlerEntry[] = [
  [
    (message) => {
      const { entity } = getActionData<{ entity: CommentModel }>(message);
      if (entity) getStores().commentStore.addComment(entity);
    },
    Stream.entityUpdates,
    WebsocketAction.entityCreated,
    WebsocketType.comment,
  ],
  [
    (message) => {
      const { update } = getActionData<{ update: Partial<CommentModel> & { id: string } }>(message);
      if (!update) return;
      const { commentStore } = getStores();
      if (update.deleted_on) commentStore.deleteComment(update.id);
      else commentStore.updateComment(update);
    },
    Stream.entityUpdates,
    WebsocketAction.entityChanged,
    WebsocketType.comment,
  ],
];
