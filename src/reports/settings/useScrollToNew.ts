import { type RefObject, useRef } from 'react';

interface Scroller {
  scrollToEnd: (options: { animated: boolean }) => void;
}

/**
 * Scrolls to the end when an entry was added, so that it is in view. Returns the handler for `onContentSizeChange`:
 * only then has the new entry its height.
 */
export function useScrollToNew(scroller: RefObject<Scroller | null>, count: number) {
  const lastCount = useRef(count);
  return () => {
    const isAdded = count > lastCount.current;
    lastCount.current = count;
    if (isAdded) scroller.current?.scrollToEnd({ animated: true });
  };
}
