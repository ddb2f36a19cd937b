const handlers: (() => boolean)[] = [];
let isLeaving = false;

export const backButton = {
  /**
   * A handler that returns true consumes the press; the latest added is called first. Returns the unsubscribe function.
   */
  onPress(handler: () => boolean): () => void {
    handlers.push(handler);
    return () => {
      const index = handlers.lastIndexOf(handler);
      if (index >= 0) handlers.splice(index, 1);
    };
  },
  /** A page cannot close itself: the back press that asked for it leaves the page. */
  exitApp(): void {
    isLeaving = true;
  },
};

/** Passes a press of the browser's back button to the handlers; returns whether one consumed it. */
export function askBackHandlers(): 'handled' | 'leave' | 'unhandled' {
  isLeaving = false;
  const isHandled = handlers.toReversed().some((handler) => handler());
  if (isLeaving) return 'leave';
  return isHandled ? 'handled' : 'unhandled';
}
