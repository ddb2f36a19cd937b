export interface PushMessage {
  id?: string;
  title?: string;
  body?: string;
  /** The payload of the message: strings by key. */
  data: Record<string, string>;
}

export interface NotificationChannel {
  id: string;
  name: string;
}

/** Messages from the push service, and local notifications. */
export interface Push {
  /** Requests the notification permission where the system has one; returns true when it is granted. */
  requestPermission(): Promise<boolean>;
  /** The device's push token; null when it is not available. */
  getToken(): Promise<string | null>;
  /** From then on, what is sent to the present token arrives nowhere. Rejects without a network. */
  deleteToken(): Promise<void>;
  /** Messages that arrive in the foreground; the system does not show those. Returns the unsubscribe function. */
  onForegroundMessage(listener: (message: PushMessage) => void): () => void;
  /** Messages whose press brings the app to the foreground. */
  onOpenedApp(listener: (message: PushMessage) => void): void;
  /** Handles messages that arrive in the background; the system shows them. */
  acceptBackgroundMessages(): void;
  /** The message whose press launched the app. */
  getLaunchMessage(): Promise<PushMessage | null>;

  /**
   * Android's settings list notifications by channel. The service's messages name theirs, but it has to exist before the
   * first one comes.
   */
  createChannel(channel: NotificationChannel): Promise<void>;
  show(message: PushMessage, channelId: string): Promise<void>;
  /** Presses on local notifications (`show`). Returns the unsubscribe function. */
  onShownPress(listener: (message: PushMessage) => void): () => void;
  /** The local notification whose press launched the app. */
  getLaunchShown(): Promise<PushMessage | null>;
}
