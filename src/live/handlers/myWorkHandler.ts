import type { MyWorkRecordModel } from '@/model/inbox/MyWorkRecordModel';
import { getStores } from '@/stores/getStores';
import { getActionData, Stream, WebsocketAction, WebsocketType } from '../WebSocketMessage';
import type { HandlerEntry } from '../wsMessageHandler';

export const myWorkHandler: HandlerEntry[] = [
  [
    (message) => {
      const { entity } = getActionData<{ entity: MyWorkRecordModel }>(message);
      if (entity) getStores().myWorkRecordsStore.addMyWorkRecord(entity);
    },
    Stream.entityUpdates,
    WebsocketAction.entityCreated,
    WebsocketType.myWork,
  ],
  [
    (message) => {
      const { update } = getActionData<{ update: Partial<MyWorkRecordModel> }>(message);
      if (!update) return;
      const { myWorkRecordsStore } = getStores();
      const held = myWorkRecordsStore.myWorkRecords.find(({ id }) => id === update.id);
      if (held && Object.keys(update).length > 1)
        myWorkRecordsStore.updateMyWorkRecord({ ...held, ...update });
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
