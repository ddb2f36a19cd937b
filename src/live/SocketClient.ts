import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { randomUUID } from '@/platform/randomUUID';
import { handleInBursts } from './handleInBursts';
import { Stream, WebsocketAction, type WebSocketMessage } from './WebSocketMessage';

export interface SocketClientOptions {
  /** The WebSocket URL of the current workspace, if it has one. */
  getAddress(): string | null | undefined;
  getAccountId(): Promise<string | null>;
  getAccessToken(): string;
  openSocket(request: { address: string; accessToken: string; accountId: string }): WebSocket;
  onMessage(event: { data: unknown }): void;
  /** Runs when the socket is open and the queued messages are sent: the time to subscribe again. */
  onOpen(): void;
  /**
   * Runs when a connection has failed before it was open, once until one opens: the session may have ended, or the
   * network is down.
   */
  onRefused(): void;
}

const OPEN = 1;
const NORMAL_CLOSURE = 1000;
const RECONNECT_DELAY = 1000;
const PING_DELAY = 10_000;
const ANSWER_LIMIT = 20_000;
/** Shorter while somebody is waiting for what changed in the meantime. */
const CHECK_LIMIT = 5000;

const ping: WebSocketMessage = { stream: Stream.keepAlive, payload: { action: 'ping' } };

/** The WebSocket connection to the platform. Messages are queued while it is disconnected. */
export class SocketClient {
  client: WebSocket | undefined;
  pendingMessages: WebSocketMessage[] = [];
  /** The workspace of the current socket. */
  accountId = '';
  /** Identifies this app instance among the member's others. */
  readonly iiud = randomUUID();

  private readonly options: SocketClientOptions;
  /** Incremented by each new attempt to connect, so that older attempts stop after their next `await`. */
  private generation = 0;
  private isRefused = false;
  private reconnectTimer: ReturnType<typeof setTimeout> | undefined;
  private pingTimer: ReturnType<typeof setTimeout> | undefined;

  constructor(options: SocketClientOptions) {
    this.options = options;
  }

  async initWebSockets(): Promise<void> {
    if (!this.options.getAddress()) return;
    this.cancelScheduled();
    const generation = this.generation;
    try {
      const socket = await this.connect();
      if (!socket) return;
      if (generation !== this.generation) return socket.close(NORMAL_CLOSURE);
      const replaced = this.client;
      this.client = socket;
      this.addHandlers(socket);
      replaced?.close(NORMAL_CLOSURE);
      this.keepAlive();
    } catch (error) {
      void ErrorReportingService.captureException(error);
    }
  }

  /** Opens a socket; returns undefined when the workspace has no URL for one or a later attempt has begun. */
  async connect(): Promise<WebSocket | undefined> {
    const { getAddress, getAccountId, getAccessToken, openSocket } = this.options;
    const address = getAddress();
    if (!address) return undefined;
    const generation = this.generation;
    const accountId = (await getAccountId()) ?? '';
    if (generation !== this.generation) return undefined;
    this.accountId = accountId;
    return openSocket({ address, accessToken: getAccessToken(), accountId });
  }

  get isOpen(): boolean {
    return this.client?.readyState === OPEN;
  }

  resetWs(): Promise<void> {
    this.close();
    return this.initWebSockets();
  }

  close(): void {
    this.cancelScheduled();
    this.isRefused = false;
    const closed = this.client;
    this.client = undefined;
    this.accountId = '';
    closed?.close(NORMAL_CLOSURE);
  }

  send(message: WebSocketMessage): void {
    if (this.isOpen) this.client!.send(JSON.stringify(message));
    else this.pendingMessages.push(message);
  }

  /** For sign-out: queued messages of one member must not be sent on the next member's socket. */
  clearPendingMessages(): void {
    this.pendingMessages = [];
  }

  keepAlive(limit = ANSWER_LIMIT): void {
    if (!this.pendingMessages.includes(ping)) this.send(ping);
    clearTimeout(this.pingTimer);
    this.pingTimer = setTimeout(() => void this.initWebSockets(), limit);
  }

  /** Call this when the member is back: the connection may have been lost while the app was away. */
  check(): void {
    if (this.isOpen) this.keepAlive(CHECK_LIMIT);
  }

  /**
   * The platform answers each ping; the next ping follows the answer. After sleep or a change of network a device
   * gets no close event for a lost connection: only the missing answer shows it.
   */
  scheduleKeepAlive(): void {
    clearTimeout(this.pingTimer);
    this.pingTimer = setTimeout(() => this.keepAlive(), PING_DELAY);
  }

  addHandlers(socket: WebSocket): void {
    const ifCurrent =
      <Event>(callback: (event: Event) => void) =>
      (event: Event) => {
        if (this.client === socket) callback(event);
      };
    let hasOpened = false;
    socket.onopen = ifCurrent(() => {
      hasOpened = true;
      this.isRefused = false;
      this.sendInitialMessages();
      this.sendPendingMessages();
      this.options.onOpen();
    });
    socket.onmessage = handleInBursts(ifCurrent(this.options.onMessage));
    socket.onerror = ifCurrent(() => this.scheduleReconnect());
    // A dropped connection fires no error event, only a close event. Code 1000 means the platform closed it for good.
    socket.onclose = ifCurrent(({ code }) => {
      clearTimeout(this.pingTimer);
      if (code === NORMAL_CLOSURE) return;
      this.scheduleReconnect();
      if (hasOpened || this.isRefused) return;
      this.isRefused = true;
      this.options.onRefused();
    });
  }

  sendInitialMessages(): void {
    const initAccount = { action: 'init_account', action_data: { account_id: this.accountId } };
    const subscribe = (add: string[]) => ({
      action: WebsocketAction.subscribe,
      action_data: { add, remove: [] },
    });
    this.send({ stream: Stream.entityUpdates, payload: initAccount });
    this.send({ stream: Stream.entityUpdates, payload: subscribe(['solutions']) });
    this.send({ stream: Stream.recordPresence, payload: initAccount });
    this.send({ stream: Stream.recordPresence, payload: subscribe([]) });
  }

  sendPendingMessages(): void {
    const messages = this.pendingMessages;
    this.pendingMessages = [];
    messages.forEach((message) => this.send(message));
  }

  private scheduleReconnect(): void {
    clearTimeout(this.pingTimer);
    this.reconnectTimer ??= setTimeout(() => {
      this.reconnectTimer = undefined;
      void this.initWebSockets();
    }, RECONNECT_DELAY);
  }

  private cancelScheduled(): void {
    this.generation += 1;
    clearTimeout(this.reconnectTimer);
    clearTimeout(this.pingTimer);
    this.reconnectTimer = undefined;
  }
}
