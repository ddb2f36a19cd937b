import { useLayoutEffect } from 'react';

/** Gives the focus back to where it was before a modal opened; the browser would lose it with the modal. */
export function useReturnFocus(isOpen: boolean): void {
  useLayoutEffect(() => {
    if (!isOpen) return;
    const previous = document.activeElement;
    return () => {
      // Once the modal is gone, which until then keeps the focus inside.
      setTimeout(() => {
        const isLost = !document.activeElement || document.activeElement === document.body;
        if (isLost && previous instanceof HTMLElement) previous.focus({ preventScroll: true });
      });
    };
  }, [isOpen]);
}
