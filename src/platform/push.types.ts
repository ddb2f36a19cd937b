export interface PushMessage {
  id?: string;
  title?: string;
  body?: string;
  /** What the sender attached: texts by name. */
  data: Record<string, string>;
}

export interface NotificationChannel {
  id: string;
  name: string;
}

/** Messages from the push service, and the notifications that the app itself shows on the device. */
export interface Push {
  /** Asks the member where the system wants that; true when the app may notify. */
  requestPermission(): Promise<boolean>;
  /** The device's token at the push service; null when it cannot be had. */
  getToken(): Promise<string | null>;
  /** Messages that arrive while the app is in front; the system does not show those. Returns the end of it. */
  onForegroundMessage(listener: (message: PushMessage) => void): () => void;
  /** Messages whose press brings the running app back. */
  onOpenedApp(listener: (message: PushMessage) => void): void;
  /** Accepts messages that arrive behind other apps; the system shows them. */
  acceptBackgroundMessages(): void;
  /** The message whose press started the app. */
  getLaunchMessage(): Promise<PushMessage | null>;

  show(message: PushMessage, channel: NotificationChannel): Promise<void>;
  /** Presses on what `show` has shown. Returns the end of it. */
  onShownPress(listener: (message: PushMessage) => void): () => void;
  /** The shown notification whose press started the app. */
  getLaunchShown(): Promise<PushMessage | null>;
}
