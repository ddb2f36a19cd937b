import type { Push, PushMessage } from './push.types';
import { toasts } from './toasts';

export type { Push, PushMessage } from './push.types';

/** Simulates the push service in tests. */
export const pushStandIn = {
  isPermitted: true,
  token: null as string | null,
  isOffline: false,
  launchMessage: null as PushMessage | null,
  launchShown: null as PushMessage | null,
  /** A message arrives in the foreground. */
  emit(message: PushMessage) {
    for (const listener of foregroundListeners) listener(message);
  },
  /** The member presses a message that arrived in the background. */
  open(message: PushMessage) {
    for (const listener of openedListeners) listener(message);
  },
};

const foregroundListeners = new Set<(message: PushMessage) => void>();
const openedListeners = new Set<(message: PushMessage) => void>();
const pressListeners = new Set<(message: PushMessage) => void>();

function listen<Listener>(listeners: Set<Listener>, listener: Listener): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** Push messages in a browser need a service worker, which the page does not have; it shows notifications itself. */
export const push: Push = {
  requestPermission: async () => pushStandIn.isPermitted,
  getToken: async () => pushStandIn.token,
  async deleteToken() {
    if (pushStandIn.isOffline) throw new Error('The push service cannot be reached');
    pushStandIn.token &&= `new ${pushStandIn.token}`;
  },
  onForegroundMessage: (listener) => listen(foregroundListeners, listener),
  onOpenedApp: (listener) => void listen(openedListeners, listener),
  acceptBackgroundMessages() {},
  getLaunchMessage: async () => pushStandIn.launchMessage,
  async createChannel() {},
  async show(message) {
    const { title = '', body = '' } = message;
    const onPress = () => {
      for (const listener of pressListeners) listener(message);
    };
    toasts.show({ title, body, onPress });
  },
  onShownPress: (listener) => listen(pressListeners, listener),
  getLaunchShown: async () => pushStandIn.launchShown,
};
