import { useContext, useEffect, useRef, useState } from 'react';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { noteOpenEditor } from '@/stores/changeStored';
import { noticeDeleted } from '@/stores/noticeDeleted';
import { whileSaving } from '@/stores/whileSaving';
import { SheetAround } from '../sheets/sheetAround';

/**
 * "Done" of an editor of something that members share: saves, then closes the editor. After a failure the editor stays
 * open with everything that was typed, and the next press saves again. When somebody else has deleted what is being
 * edited, it says so and closes. Covers the sheet in the meantime: what is entered then would not be saved.
 *
 * @param keepsOpened whether the editor saves what differs from the state in which it has opened
 * @param staysWhenDeleted for long texts: what was typed stays readable
 */
export function useSaveAndClose(close: () => void, { keepsOpened = false, staysWhenDeleted = false } = {}) {
  const [isSaving, setIsSaving] = useState(false);
  const isRunning = useRef(false);
  const { cover } = useContext(SheetAround);
  /** A new one each time that the editor opens. */
  const isOpen = useRef({ current: false });
  useEffect(() => {
    const opening = { current: keepsOpened };
    isOpen.current = opening;
    return () => {
      opening.current = false;
    };
  }, [keepsOpened]);

  const saveAndClose = async (save: () => unknown, ids?: Record<string, unknown>): Promise<void> => {
    // A second press before the re-render must not save again.
    if (isRunning.current) return;
    isRunning.current = true;
    setIsSaving(true);
    const uncover = cover();
    try {
      await whileSaving(save);
      close();
    } catch (error) {
      if (noticeDeleted(error)) {
        if (!staysWhenDeleted) close();
      } else {
        if (typeof error === 'object' && error) noteOpenEditor(error, isOpen.current);
        void ErrorReportingService.captureException(error, ids);
      }
    } finally {
      isRunning.current = false;
      setIsSaving(false);
      uncover();
    }
  };
  return { isSaving, saveAndClose };
}
