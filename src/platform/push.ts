import { getApps } from '@react-native-firebase/app';
import {
  AuthorizationStatus,
  deleteToken,
  getInitialNotification,
  getMessaging,
  getToken,
  hasPermission,
  onMessage,
  onNotificationOpenedApp,
  requestPermission,
  setBackgroundMessageHandler,
} from '@react-native-firebase/messaging';
import * as Notifications from 'expo-notifications';
import { PermissionsAndroid, Platform } from 'react-native';
import type { Push, PushMessage } from './push.types';

export type { Push, PushMessage } from './push.types';

/** Since this version Android requires a permission for notifications. */
const ANDROID_WITH_PERMISSION = 33;
const ACCENT_COLOR = '#3A86FF';

/** A build without the configuration file of the push service gets no push messages and shows no error. */
const messaging = getApps().length > 0 ? getMessaging() : null;

/** Push messages also reach the listeners for local notifications, where they must be ignored. */
function isRemote({ request: { trigger } }: Notifications.Notification): boolean {
  return trigger !== null && 'type' in trigger && trigger.type === 'push';
}

Notifications.setNotificationHandler({
  async handleNotification(notification) {
    const isShown = !isRemote(notification);
    return {
      shouldShowBanner: isShown,
      shouldShowList: isShown,
      shouldPlaySound: isShown,
      shouldSetBadge: false,
    };
  },
});

/** IDs of notifications whose press was handled: the system keeps returning the last one. */
const followed = new Set<string>();

function isAllowed(status: number): boolean {
  return status === AuthorizationStatus.AUTHORIZED || status === AuthorizationStatus.PROVISIONAL;
}

async function requestOnIOS(): Promise<boolean> {
  if (!messaging) return false;
  const answer = await requestPermission(messaging);
  const present = await hasPermission(messaging);
  return isAllowed(answer) || isAllowed(present);
}

async function requestOnAndroid(): Promise<boolean> {
  if (Number(Platform.Version) < ANDROID_WITH_PERMISSION) return true;
  const permission = PermissionsAndroid.PERMISSIONS.POST_NOTIFICATIONS;
  if (await PermissionsAndroid.check(permission)) return true;
  return (await PermissionsAndroid.request(permission)) === PermissionsAndroid.RESULTS.GRANTED;
}

function texts(data: Record<string, unknown> | undefined | null): Record<string, string> {
  return Object.fromEntries(
    Object.entries(data ?? {}).filter((entry): entry is [string, string] => typeof entry[1] === 'string'),
  );
}

type RemoteMessage = NonNullable<Awaited<ReturnType<typeof getInitialNotification>>>;

function fromRemote({ messageId, notification, data }: RemoteMessage): PushMessage {
  return { id: messageId, title: notification?.title, body: notification?.body, data: texts(data) };
}

function fromShown({ notification }: Notifications.NotificationResponse): PushMessage | null {
  const { identifier, content } = notification.request;
  if (isRemote(notification) || followed.has(identifier)) return null;
  return { id: identifier, data: texts(content.data) };
}

export const push: Push = {
  requestPermission: () => (Platform.OS === 'ios' ? requestOnIOS() : requestOnAndroid()),
  async getToken() {
    try {
      return messaging && (await getToken(messaging));
    } catch {
      return null; // No network or no Google Play services; retried when the next workspace opens.
    }
  },
  async deleteToken() {
    if (messaging) await deleteToken(messaging);
  },
  onForegroundMessage: (listener) =>
    messaging ? onMessage(messaging, (message) => listener(fromRemote(message))) : () => {},
  onOpenedApp(listener) {
    if (messaging) onNotificationOpenedApp(messaging, (message) => listener(fromRemote(message)));
  },
  acceptBackgroundMessages() {
    if (messaging) setBackgroundMessageHandler(messaging, async () => {});
  },
  async getLaunchMessage() {
    const message = messaging && (await getInitialNotification(messaging));
    return message ? fromRemote(message) : null;
  },

  async createChannel({ id, name }) {
    if (Platform.OS !== 'android') return;
    await Notifications.setNotificationChannelAsync(id, {
      name,
      importance: Notifications.AndroidImportance.DEFAULT,
      sound: 'default',
    });
  },
  async show({ title, body, data }, channelId) {
    await Notifications.scheduleNotificationAsync({
      content: { title, body, data, sound: 'default', color: ACCENT_COLOR },
      trigger: Platform.OS === 'android' ? { channelId } : null,
    });
  },
  onShownPress(listener) {
    const subscription = Notifications.addNotificationResponseReceivedListener((response) => {
      const message = fromShown(response);
      if (!message) return;
      followed.add(response.notification.request.identifier);
      listener(message);
    });
    return () => subscription.remove();
  },
  async getLaunchShown() {
    const response = Notifications.getLastNotificationResponse();
    return response && fromShown(response);
  },
};
