import { useLayoutEffect } from 'react';
import type { InputRef } from './useFocusInPlace';

/**
 * With `autoFocus`, browsers scroll the input into view, even sideways out of a page that is still hidden. An input
 * that unmounts with the focus gives it back, so that the keyboard goes on from there.
 */
export function useFocusInPlace(input: InputRef, isWanted: boolean): boolean {
  useLayoutEffect(() => {
    const element = input.current as unknown as HTMLElement | null;
    if (!isWanted || !element) return undefined;
    const previous = document.activeElement;
    element.focus({ preventScroll: true });
    return () => {
      const hasFocus = document.activeElement === element;
      if (hasFocus && previous instanceof HTMLElement) previous.focus({ preventScroll: true });
    };
    // Only on mount.
    // oxlint-disable-next-line react/exhaustive-deps
  }, []);
  return false;
}
