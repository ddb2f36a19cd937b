import { useLayoutEffect } from 'react';

/**
 * Restores the focus to the element that had it before a modal opened; browsers lose it when the modal
 * unmounts.
 */
export function useReturnFocus(isOpen: boolean): void {
  useLayoutEffect(() => {
    if (!isOpen) return;
    const previous = document.activeElement;
    return () => {
      // After the modal has unmounted, because it traps the focus until then.
      setTimeout(() => {
        const isLost = !document.activeElement || document.activeElement === document.body;
        if (isLost && previous instanceof HTMLElement) previous.focus({ preventScroll: true });
      });
    };
  }, [isOpen]);
}
