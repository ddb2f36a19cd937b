/*
 * Applies pushed record messages to the stores: created and changed records, one field changed
 * across many records, lost access, and who is watching which record. Record contents are read by
 * findRecord or readValues, and other payloads are checked against the schemas below, so a message
 * that does not fit is dropped. Values go to two places, the linked records in recordStore and the
 * records by application in solutionRecordsStore. Applications that show titles only skip the
 * second when a whole record is created or changed.
 */
import * as v from 'valibot';
import { findRecord, readValues } from '@/api/readRecords';
import type { RecordWatcherModel } from '@/model/records/RecordWatcherModel';
import { getStores } from '@/stores/getStores';
import { completeLinkedRecords } from '../completeLinkedRecords';
import { subscribers } from '../subscribers';
import {
  getActionData,
  readActionData,
  SpecificHandlers,
  Stream,
  WebsocketAction,
  WebsocketType,
  type WebSocketMessage,
} from '../WebSocketMessage';
import type { HandlerEntry } from '../wsMessageHandler';

/**
 * The function is taken off its object and called without it, so it must not rely on `this`.
 */
const { showsTitlesOnly } = subscribers.applicationSubscribers;

const PresenceEntry = v.object({ id: v.string(), member_id: v.string(), record_id: v.string() });
/**
 * One message carries one field for many records: record_values maps each record id to its new
 * value.
 */
const FieldValues = v.object({
  args: v.object({
    application: v.string(),
    field_slug: v.string(),
    record_values: v.record(v.string(), v.unknown()),
  }),
});
const LostRecord = v.object({ args: v.object({ id: v.string(), application_id: v.string() }) });

const toWatcher = ({
  id,
  member_id,
  record_id,
}: v.InferOutput<typeof PresenceEntry>): RecordWatcherModel => ({
  id,
  memberId: member_id,
  recordId: record_id,
});

/**
 * The presence handlers are registered without a stream or action, so each has to check both here.
 */
function isPresence({ stream, payload }: WebSocketMessage, action: WebsocketAction): boolean {
  return stream === Stream.recordPresence && payload?.action === action;
}

export const recordHandlers: HandlerEntry[] = [
  [
    (message) => {
      const entity = findRecord(getActionData(message).entity);
      if (!entity) return;
      const { applicationListStore, solutionRecordsStore } = getStores();
      if (showsTitlesOnly(entity.application_id)) return;
      // For an application that is not loaded the id is empty, and the store ignores the record.
      const { id } = applicationListStore.getCurrentApplication(entity.application_id);
      // The record is added before its linked records are completed, and that step is skipped when
      // the application is not loaded.
      solutionRecordsStore.addRecord(id, entity);
      if (id) void completeLinkedRecords(id, entity);
    },
    Stream.entityUpdates,
    WebsocketAction.entityCreated,
    WebsocketType.record,
  ],
  [
    (message) => {
      const update = findRecord(getActionData(message).update);
      if (!update?.application_id) return;
      const { recordStore, solutionRecordsStore } = getStores();
      // This comes before the titles-only check, so that linked records follow the change even
      // where the application's own records are not updated.
      recordStore.updateLinkedRecord(update);
      if (showsTitlesOnly(update.application_id)) return;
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
      // Entries are checked one by one, so a malformed entry is dropped without losing the others.
      // The result replaces the whole list, and an empty array clears it.
      const watchers = entries.filter((entry) => v.is(PresenceEntry, entry)).map(toWatcher);
      getStores().recordWatchersStore.setWatchers(watchers);
    },
    SpecificHandlers.allRecordWatchers,
  ],
  [
    (message) => {
      const entry = readActionData(PresenceEntry, message);
      if (!entry || !isPresence(message, WebsocketAction.entityCreated)) return;
      getStores().recordWatchersStore.addWatcher(toWatcher(entry));
    },
    SpecificHandlers.addRecordWatchers,
  ],
  [
    (message) => {
      // For a removal action_data is a plain list of ids, not of presence entries.
      const ids = message.payload?.action_data;
      if (!isPresence(message, WebsocketAction.entityDeleted) || !Array.isArray(ids)) return;
      getStores().recordWatchersStore.removeWatchers(ids as string[]);
    },
    SpecificHandlers.removeRecordWatchers,
  ],
  [
    (message) => {
      const { args } = readActionData(FieldValues, message) ?? {};
      if (!args) return;
      const { application, field_slug, record_values } = args;
      const { recordStore, solutionRecordsStore } = getStores();
      const values: Record<string, unknown> = {};
      for (const [id, value] of Object.entries(record_values)) {
        // The value is read under its field slug, as in a whole record. For the slug "status" and
        // the values r1: "a" and r2: "b", where only the first is valid, `values` ends as r1 alone
        // and r2 keeps what it had.
        const read = readValues({ [field_slug]: value });
        // An invalid value is left out.
        if (!(field_slug in read)) continue;
        values[id] = read[field_slug];
        recordStore.updateLinkedRecord({ id, ...read });
      }
      // Linked records are updated one at a time in the loop, but this store takes all the values
      // of the field in a single call.
      solutionRecordsStore.updateRecordsValueByApplicationId(application, field_slug, values);
    },
    Stream.entityUpdates,
    WebsocketAction.recordFieldValuesChanged,
    WebsocketType.record,
  ],
  [
    (message) => {
      const { args } = readActionData(LostRecord, message) ?? {};
      // The record is removed from the store of its application; the message needs both ids, or
      // nothing happens.
      if (args) getStores().solutionRecordsStore.removeRecordById(args.application_id, args.id);
    },
    Stream.entityUpdates,
    WebsocketAction.lostAccess,
    WebsocketType.record,
  ],
];
