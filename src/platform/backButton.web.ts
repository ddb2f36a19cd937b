const handlers: (() => boolean)[] = [];
let isLeaving = false;

export const backButton = {
  /** A handler that gives true consumes the press; the latest one added is asked first. Returns the end of it. */
  onPress(handler: () => boolean): () => void {
    handlers.push(handler);
    return () => {
      const index = handlers.lastIndexOf(handler);
      if (index >= 0) handlers.splice(index, 1);
    };
  },
  /** A page cannot close itself: the press that asked for it leaves the page. */
  exitApp(): void {
    isLeaving = true;
  },
};

/** Asks the handlers about a press of the browser's own back button. */
export function askBackHandlers(): 'handled' | 'leave' | 'unhandled' {
  isLeaving = false;
  const isHandled = handlers.toReversed().some((handler) => handler());
  if (isLeaving) return 'leave';
  return isHandled ? 'handled' : 'unhandled';
}
