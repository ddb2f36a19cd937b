import { webSocketClient } from './webSocketClient';
import { RecordPresenceAction, Stream, WebsocketAction } from './WebSocketMessage';

type Undo = () => void;

function sendSubscription(stream: Stream, add: string[], remove: string[]): void {
  webSocketClient.send({
    stream,
    payload: { action: WebsocketAction.subscribe, action_data: { add, remove } },
  });
}

/**
 * How many components have subscribed to each channel, or edit each record: a dashboard and its widgets can show the same
 * table, and links lead back to a record that is already open.
 */
const subscriptions = new Map<string, number>();

function countUse(key: string, change: number): number {
  const total = (subscriptions.get(key) ?? 0) + change;
  if (total > 0) subscriptions.set(key, total);
  else subscriptions.delete(key);
  return total;
}

function subscribe(stream: Stream, ...channels: string[]): Undo {
  for (const channel of channels) countUse(`${stream} ${channel}`, 1);
  // Always sent, because the connection may be a new one.
  sendSubscription(stream, channels, []);
  return () => {
    const unused = channels.filter((channel) => countUse(`${stream} ${channel}`, -1) === 0);
    if (unused.length > 0) sendSubscription(stream, [], unused);
  };
}

/** How many of the subscriptions to each application are for the titles of linked records only. */
const titleSubscriptions = new Map<string, number>();

function subscribeToRecords(applicationId: string): Undo {
  return subscribe(
    Stream.entityUpdates,
    `application-${applicationId}-record`,
    `application-${applicationId}`,
  );
}

function sendPresence(action: string, recordId: string): void {
  webSocketClient.send({
    stream: Stream.recordPresence,
    payload: { action, action_data: { record_id: recordId } },
  });
}

/**
 * The platform pushes changes only to subscribers of their channel. Each function subscribes at once and returns the
 * unsubscribe function. Subscribe again whenever `userPreferencesStore.reUDID` changes: subscriptions are lost with
 * the connection.
 */
export const subscribers = {
  recordSubscribers: {
    updateRecord: (recordId: string) => subscribe(Stream.recordPresence, `edit-record-${recordId}-modal`),
    startEditRecord(recordId: string): Undo {
      const key = `${Stream.recordPresence} ${recordId}`;
      countUse(key, 1);
      sendPresence(RecordPresenceAction.recordEditStart, recordId);
      return () => {
        if (countUse(key, -1) === 0) sendPresence(RecordPresenceAction.recordEditFinish, recordId);
      };
    },
    recordComments: (recordId: string) =>
      subscribe(Stream.entityUpdates, `record-${recordId}-comments`, `record-${recordId}`),
  },
  solutionSubscribers: {
    solutionUpdate: (id: string) => subscribe(Stream.entityUpdates, `solution-${id}`),
    recordMigration: (solutionId: string, applicationId: string) =>
      subscribe(
        Stream.entityUpdates,
        `solution-${solutionId}-application`,
        `solution-${solutionId}-report`,
        `solution-${solutionId}-application-records-migration`,
        `application-${applicationId}-record`,
        `application-${applicationId}-report`,
        `application-${applicationId}`,
      ),
  },
  applicationSubscribers: {
    applicationUpdate: (applicationId: string) =>
      subscribe(Stream.recordPresence, `application-${applicationId}-presence`),
    /** Whether something shows the application's fields, whose changes are pushed then. */
    isFollowed: (applicationId: string) =>
      (subscriptions.get(`${Stream.entityUpdates} application-${applicationId}`) ?? 0) >
      (titleSubscriptions.get(applicationId) ?? 0),
    /** Whether the titles of linked records are all that is shown of the application. */
    showsTitlesOnly: (applicationId: string) =>
      Boolean(titleSubscriptions.get(applicationId)) &&
      !subscribers.applicationSubscribers.isFollowed(applicationId),
    recordsUpdate: subscribeToRecords,
    /** For the titles of linked records: the application's own fields may be old. */
    recordTitles(applicationId: string): Undo {
      const count = (change: number) =>
        titleSubscriptions.set(applicationId, (titleSubscriptions.get(applicationId) ?? 0) + change);
      const stop = subscribeToRecords(applicationId);
      count(1);
      return () => {
        count(-1);
        stop();
      };
    },
  },
  userSubscribers: {
    currentUserNotifications: (memberId: string) =>
      subscribe(Stream.entityUpdates, `notifications-${memberId}`),
    /** Shows the member as online; the platform ends that when the connection closes. */
    currentUserInfo(memberId: string, email: string | undefined): Undo {
      const { accountId, iiud } = webSocketClient;
      webSocketClient.send({
        stream: Stream.userPresence,
        payload: { email, member_id: memberId, account_id: accountId, guid: iiud },
      });
      return () => {};
    },
  },
  myWorkSubscribers: {
    myWorkUpdate: (memberId: string) => subscribe(Stream.entityUpdates, `my-work-${memberId}`),
  },
  favoriteSubscribers: {
    favoriteUpdate: (userSlug: string) => subscribe(Stream.entityUpdates, `favorites-${userSlug}`),
  },
};
