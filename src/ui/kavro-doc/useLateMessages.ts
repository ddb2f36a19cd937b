import { useCallback, useContext, useEffect, useRef } from 'react';
import { delay } from '@/utils/delay';
import { SheetAround } from '../sheets/sheetAround';

/** In milliseconds. The page may run in a process of its own, whose messages take a while on a busy device. */
export const MESSAGE_PAUSE = 250;

/**
 * The page reports what is typed in messages, which can arrive later than the press on a button that followed. Makes
 * the sheet around the page wait until none has come for a moment. Returns what to call for each message.
 */
export function useLateMessages(isEditable: boolean): () => void {
  const { addLateInput } = useContext(SheetAround);
  const lastMessage = useRef(0);
  useEffect(() => {
    if (!isEditable) return;
    return addLateInput(async () => {
      do await delay(MESSAGE_PAUSE);
      while (Date.now() - lastMessage.current < MESSAGE_PAUSE);
    });
  }, [isEditable, addLateInput]);
  return useCallback(() => {
    lastMessage.current = Date.now();
  }, []);
}
