import { useContext, useEffect, useState } from 'react';
import { holdWork } from '@/navigation/unsavedWork';
import { isEqual } from '@/utils/lists';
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

/** The same for what is selected in a sheet, when its caller holds the selection. */
export function useUnsavedSelection(selection: unknown): void {
  const [opened] = useState(selection);
  useUnsaved(!isEqual(opened, selection));
}
