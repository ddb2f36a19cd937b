import * as v from 'valibot';

/** The families of messages. */
export const Stream = {
  entityUpdates: 'entity-updates',
  recordPresence: 'record-presence',
  userPresence: 'user-presence',
  keepAlive: 'keep-alive',
} as const;

export type Stream = (typeof Stream)[keyof typeof Stream];

export const WebsocketAction = {
  entityChanged: 'entity_changed',
  entityCreated: 'entity_created',
  entityDeleted: 'entity_deleted',
  fieldListChanged: 'field_list_changed',
  fieldCreated: 'field_created',
  fieldDeleted: 'field_deleted',
  recordFieldValuesChanged: 'record_field_values_changed',
  getAll: 'get_all',
  reloadMyWork: 'reload_my_work',
  lostAccess: 'lost_access',
  subscribe: 'subscribe',
} as const;

export type WebsocketAction = (typeof WebsocketAction)[keyof typeof WebsocketAction];

export const RecordPresenceAction = {
  recordEditStart: 'record_edit_start',
  recordEditFinish: 'record_edit_finish',
} as const;

export const WebsocketType = {
  notification: 'notification',
  comment: 'comment',
  record: 'record',
  application: 'application',
  field: 'field',
  solution: 'solution',
  report: 'report',
  myWork: 'my_work',
  favorites: 'favorites',
} as const;

export type WebsocketType = (typeof WebsocketType)[keyof typeof WebsocketType];

/** Names of the handlers for messages that have no entity type. */
export const SpecificHandlers = {
  onlineMembers: 'online_members_ids',
  allRecordWatchers: 'all_record_watchers',
  addRecordWatchers: 'add_record_watchers',
  removeRecordWatchers: 'remove_record_watchers',
  keepAlive: 'keep-alive',
} as const;

export type SpecificHandlers = (typeof SpecificHandlers)[keyof typeof SpecificHandlers];

/** A JSON message, in either direction. */
export interface WebSocketMessage {
  stream?: string;
  payload?: {
    action?: string;
    action_data?: unknown;
    online_members_ids?: unknown;
    [name: string]: unknown;
  };
}

/** The data of a message. It may hold anything: check it like a response, with the `*Repairs.ts` in `src/api/`. */
export function getActionData({ payload }: WebSocketMessage): Record<string, unknown> {
  const data = payload?.action_data;
  return typeof data === 'object' && data !== null ? (data as Record<string, unknown>) : {};
}

/** The data of a message that has this form; undefined for any other. */
export function readActionData<S extends v.GenericSchema>(
  schema: S,
  message: WebSocketMessage,
): v.InferOutput<S> | undefined {
  const { success, output } = v.safeParse(schema, getActionData(message));
  return success ? output : undefined;
}
