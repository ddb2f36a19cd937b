import { useContext, useEffect } from 'react';
import { holdWork } from '@/navigation/unsavedWork';
import { SheetAround } from '../sheets/sheetAround';

/**
 * For the content of a sheet: tells whether the member would lose something. Then a press outside, a swipe, the back
 * key and a reload of the page ask first. The buttons of the sheet close it without a question.
 */
export function useUnsaved(hasChanges: boolean): void {
  const { askBeforeClosing } = useContext(SheetAround);
  useEffect(() => (hasChanges ? askBeforeClosing() : undefined), [hasChanges, askBeforeClosing]);
  useEffect(() => (hasChanges ? holdWork() : undefined), [hasChanges]);
}
