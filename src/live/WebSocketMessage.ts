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
    online_members_ids?: string[];
    [name: string]: unknown;
  };
}

/** The payload of a message; any key may be missing. */
export function getActionData<Data extends object>(message: WebSocketMessage): Partial<Data> {
  const data = message.payload?.action_data;
  return typeof data === 'object' && data !== null ? (data as Partial<Data>) : {};
}
