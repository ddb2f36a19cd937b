import { isRecord } from '@/api/readRecords';
import type { PartialRecordModel, RecordModel } from '@/model/records/RecordModel';
import type { RecordWatcherModel } from '@/model/records/RecordWatcherModel';
import { getStores } from '@/stores/getStores';
import { completeLinkedRecords } from '../completeLinkedRecords';
import {
  getActionData,
  SpecificHandlers,
  Stream,
  WebsocketAction,
  WebsocketType,
  type WebSocketMessage,
} from '../WebSocketMessage';
import type { HandlerEntry } from '../wsMessageHandler';

interface PresenceEntry {
  id: string;
  member_id: string;
  record_id: string;
}

const toWatcher = ({ id, member_id, record_id }: PresenceEntry): RecordWatcherModel => ({
  id,
  memberId: member_id,
  recordId: record_id,
});

function isPresence({ stream, payload }: WebSocketMessage, action: WebsocketAction): boolean {
  return stream === Stream.recordPresence && payload?.action === action;
}

export const recordHandlers: HandlerEntry[] = [
  [
    (message) => {
      const { entity } = getActionData<{ entity: RecordModel }>(message);
      if (!isRecord(entity)) return;
      const { applicationListStore, solutionRecordsStore } = getStores();
      // For an application that is not loaded the id is empty, and the store ignores the record.
      const { id } = applicationListStore.getCurrentApplication(entity.application_id);
      solutionRecordsStore.addRecord(id, entity);
      if (id) void completeLinkedRecords(id, entity);
    },
    Stream.entityUpdates,
    WebsocketAction.entityCreated,
    WebsocketType.record,
  ],
  [
    (message) => {
      const { update } = getActionData<{ update: PartialRecordModel }>(message);
      if (!update?.application_id) return;
      const { commentStore, recordStore, solutionRecordsStore } = getStores();
      // Changes of all the application's records arrive here, but the comment count is that of the open record.
      if (typeof update.comments_count === 'number' && update.id === recordStore.currentRecordId) {
        commentStore.setCommentsCount(update.comments_count);
      }
      void completeLinkedRecords(update.application_id, update);
      solutionRecordsStore.updateRecordsValues(update.application_id, update);
    },
    Stream.entityUpdates,
    WebsocketAction.entityChanged,
    WebsocketType.record,
  ],
  [
    (message) => {
      const entries = message.payload?.action_data;
      if (!isPresence(message, WebsocketAction.getAll) || !Array.isArray(entries)) return;
      getStores().recordWatchersStore.setWatchers((entries as PresenceEntry[]).map(toWatcher));
    },
    SpecificHandlers.allRecordWatchers,
  ],
  [
    (message) => {
      const { id, member_id, record_id } = getActionData<PresenceEntry>(message);
      if (!isPresence(message, WebsocketAction.entityCreated) || !id || !member_id || !record_id) return;
      getStores().recordWatchersStore.addWatcher(toWatcher({ id, member_id, record_id }));
    },
    SpecificHandlers.addRecordWatchers,
  ],
  [
    (message) => {
      const ids = message.payload?.action_data;
      if (!isPresence(message, WebsocketAction.entityDeleted) || !Array.isArray(ids)) return;
      getStores().recordWatchersStore.removeWatchers(ids as string[]);
    },
    SpecificHandlers.removeRecordWatchers,
  ],
  [
    (message) => {
      const { args } = getActionData<{
        args: { application: string; field_slug: string; record_values: Record<string, unknown> };
      }>(message);
      if (!args?.record_values) return;
      const { application, field_slug, record_values } = args;
      getStores().solutionRecordsStore.updateRecordsValueByApplicationId(
        application,
        field_slug,
        record_values,
      );
    },
    Stream.entityUpdates,
    WebsocketAction.recordFieldValuesChanged,
    WebsocketType.record,
  ],
  [
    (message) => {
      const { args } = getActionData<{ args: { id: string; application_id: string } }>(message);
      if (args) getStores().solutionRecordsStore.removeRecordById(args.application_id, args.id);
    },
    Stream.entityUpdates,
    WebsocketAction.lostAccess,
    WebsocketType.record,
  ],
];
