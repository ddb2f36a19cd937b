import { runInAction } from 'mobx';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import type {
  SpecificHandlers,
  Stream,
  WebSocketMessage,
  WebsocketAction,
  WebsocketType,
} from './WebSocketMessage';

export type Handler = (message: WebSocketMessage) => void;

type TypedSlot = [stream: Stream, action: WebsocketAction, type: WebsocketType, key?: string];

/** A handler for one stream, action and entity type, or one that gets every message without an entity type. */
export type HandlerEntry =
  | [handler: Handler, ...slot: TypedSlot]
  | [handler: Handler, name: SpecificHandlers];

const DEFAULT_KEY = 'store';

/** Dispatches every incoming message to its handlers. */
export class MessageDispatcher {
  /** Keyed by stream, action and type, then by the handler's key. */
  private readonly handlersList = new Map<string, Map<string, Handler>>();
  private readonly specificHandlers = new Map<string, Handler>();
  /** One list for each load that is in progress. */
  private readonly recordings = new Set<WebSocketMessage[]>();

  /** Returns the function that removes the handler. */
  addHandler(entry: HandlerEntry): () => void {
    const [handler, stream, action, type, key = DEFAULT_KEY] = entry;
    if (!action || !type) return this.addSpecificHandler([handler, stream as SpecificHandlers]);
    const address = toAddress(stream, action, type);
    const handlers = this.handlersList.get(address) ?? new Map<string, Handler>();
    this.handlersList.set(address, handlers.set(key, handler));
    return () => this.removeHandler([stream as Stream, action, type, key]);
  }

  addSpecificHandler([handler, name]: [Handler, SpecificHandlers]): () => void {
    this.specificHandlers.set(name, handler);
    return () => this.specificHandlers.delete(name);
  }

  removeHandler([stream, action, type, key = DEFAULT_KEY]: TypedSlot): void {
    this.handlersList.get(toAddress(stream, action, type))?.delete(key);
  }

  onMessage = (event: { data: unknown }): void => {
    const message = parse(event.data);
    if (!message) return;
    this.recordings.forEach((messages) => messages.push(message));
    this.handle(message);
  };

  /** Collects the messages about these types from now on, to handle them once more. */
  record(types: readonly WebsocketType[]): { replay(): void; stop(): void } {
    const messages: WebSocketMessage[] = [];
    this.recordings.add(messages);
    return {
      replay: () =>
        messages.filter((message) => types.some((type) => type === typeOf(message))).forEach(this.handle),
      stop: () => void this.recordings.delete(messages),
    };
  }

  private handle = (message: WebSocketMessage): void => {
    const { action } = message.payload ?? {};
    const type = typeOf(message);
    const handlers =
      message.stream && action && type
        ? this.handlersList.get(toAddress(message.stream, action, type))
        : this.specificHandlers;
    if (!handlers) return;
    try {
      // One action, so that observers run only once for each message.
      runInAction(() => handlers.forEach((handler) => handler(message)));
    } catch (error) {
      void ErrorReportingService.captureException(error, { stream: message.stream, action, type });
    }
  };
}

function typeOf({ payload }: WebSocketMessage): string | undefined {
  return (payload?.action_data as { type?: string } | null | undefined)?.type;
}

function toAddress(stream: string, action: string, type: string): string {
  return `${stream} ${action} ${type}`;
}

function parse(text: unknown): WebSocketMessage | undefined {
  try {
    const message: unknown = JSON.parse(String(text));
    return typeof message === 'object' && message !== null ? message : undefined;
  } catch {
    return undefined; // Not a message of the platform.
  }
}

export const wsMessageHandler = new MessageDispatcher();
