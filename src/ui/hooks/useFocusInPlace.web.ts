import { useLayoutEffect } from 'react';
import type { InputRef } from './useFocusInPlace';

/** With `autoFocus`, browsers scroll the input into view, even sideways out of a page that is still hidden. */
export function useFocusInPlace(input: InputRef, isWanted: boolean): boolean {
  useLayoutEffect(() => {
    const element = input.current as unknown as HTMLElement | null;
    if (isWanted) element?.focus({ preventScroll: true });
    // Only on mount.
    // oxlint-disable-next-line react/exhaustive-deps
  }, []);
  return false;
}
