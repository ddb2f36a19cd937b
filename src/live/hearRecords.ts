import * as v from 'valibot';
import { readActionData, Stream, WebsocketAction, WebsocketType } from './WebSocketMessage';
import { wsMessageHandler } from './wsMessageHandler';

const Record = v.object({ id: v.string(), application_id: v.string() });
const RecordPush = v.object({
  entity: v.optional(Record),
  update: v.optional(Record),
  args: v.optional(
    v.union([
      Record,
      v.object({ application: v.string(), record_values: v.record(v.string(), v.unknown()) }),
    ]),
  ),
});

function readPush({ entity, update, args }: v.InferOutput<typeof RecordPush>) {
  if (args && 'record_values' in args) {
    return { applicationId: args.application, ids: Object.keys(args.record_values) };
  }
  const record = entity ?? update ?? args;
  return record && { applicationId: record.application_id, ids: [record.id] };
}

const { entityCreated, entityChanged, recordFieldValuesChanged, lostAccess } = WebsocketAction;

/**
 * Calls `hear` with the ids of the table's records that are pushed. The platform only pushes those of followed tables.
 *
 * @param listener a unique name
 * @returns a function that ends it
 */
export function hearRecords(
  applicationId: string,
  listener: string,
  hear: (ids: string[]) => void,
): () => void {
  const removers = [entityCreated, entityChanged, recordFieldValuesChanged, lostAccess].map((action) =>
    wsMessageHandler.addHandler([
      (message) => {
        const push = readPush(readActionData(RecordPush, message) ?? {});
        if (push?.applicationId === applicationId) hear(push.ids);
      },
      Stream.entityUpdates,
      action,
      WebsocketType.record,
      listener,
    ]),
  );
  return () => removers.forEach((remove) => remove());
}
