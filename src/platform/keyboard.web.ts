import type { KeyboardFacility } from './keyboard';

/** Smaller changes are the browser's address bar showing or hiding. */
const SMALLEST_KEYBOARD = 120;

const EDITABLE = 'input, textarea, iframe, [contenteditable=true]';

export const keyboard: KeyboardFacility = {
  onHeight(listener) {
    const viewport = window.visualViewport;
    if (!viewport) return () => {};
    let last = 0;
    const measure = () => {
      const covered = window.innerHeight - viewport.height * viewport.scale;
      const height = covered >= SMALLEST_KEYBOARD ? Math.round(covered) : 0;
      if (height !== last) listener((last = height));
    };
    viewport.addEventListener('resize', measure);
    return () => viewport.removeEventListener('resize', measure);
  },
  dismiss() {
    const focused = document.activeElement;
    // Keep the focus on a pressed button, so that keyboard users continue from there.
    if (focused instanceof HTMLElement && focused.matches(EDITABLE)) focused.blur();
  },
};
