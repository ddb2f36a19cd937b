import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { keyValueStore } from '@/platform/keyValueStore';
import { push, type PushMessage } from '@/platform/push';
import { EventName, eventEmitter } from './eventEmitter';
import { getDeepLinkFromPush } from './getDeepLinkFromPush';
import { NotificationService } from './NotificationService';

const CHANNEL_ID = 'kavroplenx_channel';
const CHANNEL_NAME = 'KavroPlenx';
/** Storage key for the id of the last notification that launched the app. */
const LAST_NOTIFICATION_ID = 'last_notification_id';
/** Storage key; the entry exists while the device may still get messages for a former member. */
const HAS_OLD_TOKEN = 'has_old_push_token';

/** The last attempt to delete an old token. A second one at the same time could delete the next member's. */
let lastDeletion = Promise.resolve();

function openLinkOf({ data }: PushMessage): void {
  const url = getDeepLinkFromPush(data.webLink);
  if (url) eventEmitter.emit(EventName.OpenDeepLink, { url });
}

/** Push notifications: registration, messages in the foreground, and the links of pressed notifications. */
export const PushNotificationsService = {
  requestPermissions: () => push.requestPermission(),
  getFCMToken: () => push.getToken(),

  /**
   * Ends all messages for a member who has left. Each workspace that the member has entered knows the device's token, so
   * only deleting that is certain. Does not wait for it: it takes a network.
   */
  async forgetDevice(): Promise<void> {
    await keyValueStore.setItem(HAS_OLD_TOKEN, 'true');
    PushNotificationsService.deleteOldToken().catch(() => undefined); // Tried again at the next start or registration.
  },

  /** Rejects when there is an old token and it could not be deleted. */
  deleteOldToken(): Promise<void> {
    lastDeletion = lastDeletion
      .catch(() => undefined)
      .then(async () => {
        if (!(await keyValueStore.getItem(HAS_OLD_TOKEN))) return;
        await push.deleteToken();
        await keyValueStore.removeItem(HAS_OLD_TOKEN);
      });
    return lastDeletion;
  },

  /** Registers the device for the current workspace; returns its push token, or undefined when that failed. */
  async registerDevice(): Promise<string | undefined> {
    if (!(await push.requestPermission())) return undefined;
    try {
      await PushNotificationsService.deleteOldToken();
      const token = await push.getToken();
      if (!token) return undefined;
      await NotificationService.registerDevice(token);
      return token;
    } catch {
      return undefined; // A refused request has been reported; retried when the next workspace opens.
    }
  },

  registerForegroundHandler: () =>
    push.onForegroundMessage((message) => {
      push.show(message, CHANNEL_ID).catch(ErrorReportingService.captureException);
    }),

  registerLocalNotificationPressHandler: () => push.onShownPress(openLinkOf),

  handleNotificationOpenedApp(): void {
    push.onOpenedApp((message) => {
      keyValueStore
        .setItem(LAST_NOTIFICATION_ID, String(message.id))
        .catch(ErrorReportingService.captureException);
      openLinkOf(message);
    });
  },

  registerBackgroundHandler(): void {
    push.acceptBackgroundMessages();
    push.createChannel({ id: CHANNEL_ID, name: CHANNEL_NAME }).catch(ErrorReportingService.captureException);
  },

  /** The web link of the notification that launched the app; undefined when it was already handled. */
  async handleInitialNotification(): Promise<string | undefined> {
    const message = (await push.getLaunchMessage()) ?? (await push.getLaunchShown());
    const link = message?.data.webLink;
    if (!message?.id || !link) return undefined;
    try {
      if ((await keyValueStore.getItem(LAST_NOTIFICATION_ID)) === message.id) return undefined;
      await keyValueStore.setItem(LAST_NOTIFICATION_ID, message.id);
      return link;
    } catch (error) {
      void ErrorReportingService.captureException(error);
      return undefined;
    }
  },
};
