import { useContext, useEffect, useLayoutEffect, useState } from 'react';
import { holdWork } from '@/navigation/unsavedWork';
import { isEqual } from '@/utils/lists';
import { SheetAround } from '../sheets/sheetAround';

/**
 * For the content of a sheet: tells whether the member would lose something. Then a press outside, a swipe, the back
 * key and a reload of the page ask first. The buttons of the sheet close it without a question.
 */
export function useUnsaved(hasChanges: boolean): void {
  const { askBeforeClosing } = useContext(SheetAround);
  // A layout effect: on a busy device, Escape or the back key may follow a letter before other effects run.
  useLayoutEffect(() => {
    if (!hasChanges) return;
    const release = askBeforeClosing();
    // Not before the sheet knows whether it closes, or is only hidden.
    return () => queueMicrotask(release);
  }, [hasChanges, askBeforeClosing]);
  useEffect(() => (hasChanges ? holdWork() : undefined), [hasChanges]);
}

/** The same for what is selected in a sheet, when its caller holds the selection. */
export function useUnsavedSelection(selection: unknown): void {
  const [opened] = useState(selection);
  useUnsaved(!isEqual(opened, selection));
}
