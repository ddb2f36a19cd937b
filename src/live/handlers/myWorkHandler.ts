/*
 * Keeps the stored work records in step with pushed messages: a created entity is added, a change
 * is merged into the held record, and a reload message only sets a flag in the store.
 */
import * as v from 'valibot';
import { myWorkValidations } from '@/api/myWorkValidations';
import { getStores } from '@/stores/getStores';
import { getActionData, readActionData, Stream, WebsocketAction, WebsocketType } from '../WebSocketMessage';
import type { HandlerEntry } from '../wsMessageHandler';

const Update = v.object({ update: v.looseObject({ id: v.string() }) });

export const myWorkHandler: HandlerEntry[] = [
  [
    (message) => {
      const { entity } = getActionData(message);
      const item = entity ? myWorkValidations.single(entity) : null;
      if (item) getStores().myWorkRecordsStore.addMyWorkRecord(item);
    },
    Stream.entityUpdates,
    WebsocketAction.entityCreated,
    WebsocketType.myWork,
  ],
  [
    (message) => {
      const { update } = readActionData(Update, message) ?? {};
      // The schema requires the id, so a single key means that there is nothing to merge.
      if (!update || Object.keys(update).length === 1) return;
      const { myWorkRecordsStore } = getStores();
      const held = myWorkRecordsStore.myWorkRecords.find(({ id }) => id === update.id);
      // The merged record is validated, not the bare update, which may hold only a few fields.
      // Without a held record nothing is stored.
      const changed = held && myWorkValidations.single({ ...held, ...update });
      if (changed) myWorkRecordsStore.updateMyWorkRecord(changed);
    },
    Stream.entityUpdates,
    WebsocketAction.entityChanged,
    WebsocketType.myWork,
  ],
  [
    () => getStores().myWorkRecordsStore.setMyWorkNeedUpdate(true),
    Stream.entityUpdates,
    WebsocketAction.reloadMyWork,
    WebsocketType.myWork,
  ],
];
