import { commentRepairs } from '@/api/commentRepairs';
import { getStores } from '@/stores/getStores';
import { getActionData, Stream, WebsocketAction, WebsocketType } from '../WebSocketMessage';
import type { HandlerEntry } from '../wsMessageHandler';

export const commentHandlers: HandlerEntry[] = [
  [
    (message) => {
      const comment = commentRepairs.item(getActionData(message).entity);
      if (comment) getStores().commentStore.addComment(comment);
    },
    Stream.entityUpdates,
    WebsocketAction.entityCreated,
    WebsocketType.comment,
  ],
  [
    (message) => {
      const update = commentRepairs.changes(getActionData(message).update);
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
