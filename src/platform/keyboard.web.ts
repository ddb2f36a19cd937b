import type { KeyboardFacility } from './keyboard';

/** Less than this is a browser's address bar coming or going. */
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
    // A pressed button keeps the focus: whoever works without a mouse goes on from there.
    if (focused instanceof HTMLElement && focused.matches(EDITABLE)) focused.blur();
  },
};
