export const EventName = { OpenDeepLink: 'openDeepLink' } as const;
export type EventName = (typeof EventName)[keyof typeof EventName];

type Listener = (payload: { url: string }) => void;

const listeners = new Map<EventName, Set<Listener>>();

/** App-wide events, for code that cannot import each other. */
export const eventEmitter = {
  on(name: EventName, listener: Listener): void {
    if (!listeners.has(name)) listeners.set(name, new Set());
    listeners.get(name)!.add(listener);
  },
  off(name: EventName, listener: Listener): void {
    listeners.get(name)?.delete(listener);
  },
  /** Calls the listeners synchronously, in the order in which they were added. */
  emit(name: EventName, payload: { url: string }): void {
    for (const listener of Array.from(listeners.get(name) ?? [])) listener(payload);
  },
};
