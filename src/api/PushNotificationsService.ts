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

function openLinkOf({ data }: PushMessage): void {
  const url = getDeepLinkFromPush(data.webLink);
  if (url) eventEmitter.emit(EventName.OpenDeepLink, { url });
}

/** Push notifications: registration, messages in the foreground, and the links of pressed notifications. */
export const PushNotificationsService = {
  requestPermissions: () => push.requestPermission(),
  getFCMToken: () => push.getToken(),

  /** Registers the device for the current workspace; returns its push token, or undefined when that failed. */
  async registerDevice(): Promise<string | undefined> {
    if (!(await push.requestPermission())) return undefined;
    const token = await push.getToken();
    if (!token) return undefined;
    try {
      await NotificationService.registerDevice(token);
      return token;
    } catch {
      return undefined; // Reported by the response interceptor; retried when the next workspace opens.
    }
  },

  registerForegroundHandler: () =>
    push.onForegroundMessage((message) => {
      push
        .show(message, { id: CHANNEL_ID, name: CHANNEL_NAME })
        .catch(ErrorReportingService.captureException);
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

  registerBackgroundHandler: () => push.acceptBackgroundMessages(),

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
