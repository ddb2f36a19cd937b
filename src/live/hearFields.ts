import * as v from 'valibot';
import { readActionData, Stream, WebsocketAction, WebsocketType } from './WebSocketMessage';
import { wsMessageHandler } from './wsMessageHandler';

const FieldPush = v.object({ args: v.object({ application: v.string() }) });

/**
 * Calls `hear` with the id of a table whose fields are changed or deleted.
 *
 * @param listener a unique name
 * @returns a function that ends it
 */
export function hearFields(listener: string, hear: (applicationId: string) => void): () => void {
  const removers = [WebsocketAction.fieldListChanged, WebsocketAction.fieldDeleted].map((action) =>
    wsMessageHandler.addHandler([
      (message) => {
        const push = readActionData(FieldPush, message);
        if (push) hear(push.args.application);
      },
      Stream.entityUpdates,
      action,
      WebsocketType.field,
      listener,
    ]),
  );
  return () => removers.forEach((remove) => remove());
}
