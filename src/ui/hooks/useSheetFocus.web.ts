import { type ComponentRef, type RefObject, useEffect, useState } from 'react';
import type { View } from 'react-native';
import { useLatest } from '@/utils/useLatest';

const FOCUSABLE =
  'a[href],button,input,select,textarea,iframe,[contenteditable=true],[tabindex]:not([tabindex="-1"])';

/** The last dialog in the DOM is the topmost one. */
function isOnTop(element: HTMLElement): boolean {
  const dialogs = document.querySelectorAll('[aria-modal=true]');
  return dialogs[dialogs.length - 1] === element;
}

/**
 * Browsers do not treat a sheet that is its own screen as a dialog. This moves the focus into the sheet,
 * traps it while the sheet is topmost, restores it afterwards, and closes the sheet on Escape.
 */
export function useSheetFocus(
  sheet: RefObject<ComponentRef<typeof View> | null>,
  onClose?: () => void,
): void {
  const close = useLatest(onClose);
  // A field of the sheet may take the focus as soon as it is mounted.
  const [focusedBefore] = useState(() => document.activeElement);

  useEffect(() => {
    const element = sheet.current as unknown as HTMLElement | null;
    if (!element) return;
    const isInside = element.contains(document.activeElement);
    const previous = isInside ? focusedBefore : document.activeElement;
    if (!isInside) element.focus({ preventScroll: true });

    const keepFocusInside = (event: KeyboardEvent) => {
      if (event.key !== 'Tab' || !isOnTop(element)) return;
      const targets = [...element.querySelectorAll<HTMLElement>(FOCUSABLE)].filter(
        (target) => target.getClientRects().length > 0,
      );
      const [first] = targets;
      const last = targets.at(-1);
      const active = document.activeElement;
      const isLeaving = event.shiftKey ? active === first || active === element : active === last;
      if (!isLeaving && element.contains(active)) return;
      event.preventDefault();
      (event.shiftKey ? last : first)?.focus();
    };
    // On keyup, like the dialogs above a sheet, so that one press closes only one of them.
    const closeOnEscape = (event: KeyboardEvent) => {
      if (event.key === 'Escape' && isOnTop(element)) close.current?.();
    };
    document.addEventListener('keydown', keepFocusInside);
    document.addEventListener('keyup', closeOnEscape);
    return () => {
      document.removeEventListener('keydown', keepFocusInside);
      document.removeEventListener('keyup', closeOnEscape);
      // The next sheet may have opened already, with the focus in its first field.
      const isLost = document.activeElement === document.body || element.contains(document.activeElement);
      if (isLost && previous instanceof HTMLElement) previous.focus({ preventScroll: true });
    };
  }, [sheet, close, focusedBefore]);
}
