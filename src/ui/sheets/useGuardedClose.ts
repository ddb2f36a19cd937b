import { useCallback, useContext, useEffect, useLayoutEffect, useMemo, useRef } from 'react';
import { holdWork } from '@/navigation/unsavedWork';
import { isBeingSaved } from '@/stores/whileSaving';
import { useHolds } from '@/utils/useHolds';
import { useConfirmDrop } from '../hooks/useConfirmDrop';
import { SheetAround, type SheetRequests } from './sheetAround';

/** What a sheet that is no screen of its own offers to its content. */
export type SheetGuard = Omit<SheetRequests, 'cover'>;

/**
 * How to close a sheet from outside of its content, which may have unsaved changes. `isChanged` is for changes that are
 * held above the sheet: its content uses `useUnsaved`. An open sheet that is not shown is hidden: see `useIsShown`.
 */
export function useGuardedClose(
  isOpen: boolean,
  isShown: boolean,
  /** Without it, only the buttons of the sheet close it. */
  onClose: (() => void) | undefined,
  isChanged = false,
) {
  const confirmDrop = useConfirmDrop();
  const dropWhenClosed = useDropWhenClosed(isOpen, isShown);
  const [mayStayOpen, hold] = useHolds();
  // Known without a re-render: closing may follow at once.
  const questions = useRef(0);
  /** Set while something would be lost: also while the sheet is hidden, when its content is unmounted and asks nothing. */
  const releaseWork = useRef<() => void>(undefined);
  const lateInputs = useRef(new Set<() => Promise<void>>());
  const isClosing = useRef(false);
  const guard = useMemo(
    (): SheetGuard => ({
      askBeforeClosing() {
        const release = hold();
        questions.current += 1;
        releaseWork.current ??= holdWork(true);
        return () => {
          release();
          questions.current -= 1;
          dropWhenClosed(() => {
            if (questions.current > 0) return;
            releaseWork.current?.();
            releaseWork.current = undefined;
          });
        };
      },
      addLateInput(settle) {
        lateInputs.current.add(settle);
        return () => void lateInputs.current.delete(settle);
      },
      async settle() {
        await Promise.all([...lateInputs.current].map((settle) => settle()));
      },
      dropWhenClosed,
    }),
    [hold, dropWhenClosed],
  );

  const { askBeforeClosing } = guard;
  useEffect(() => (isChanged ? askBeforeClosing() : undefined), [isChanged, askBeforeClosing]);

  const close = async () => {
    if (!onClose || isClosing.current) return;
    if (lateInputs.current.size > 0) {
      isClosing.current = true;
      await guard.settle();
      isClosing.current = false;
    }
    if (questions.current === 0) onClose();
    else if (!isBeingSaved()) confirmDrop(onClose);
  };
  return { close: () => void close(), mayStayOpen, guard };
}

/** See `SheetRequests`. */
function useDropWhenClosed(isOpen: boolean, isShown: boolean): SheetRequests['dropWhenClosed'] {
  const { dropWhenClosed: dropWithOuter } = useContext(SheetAround);
  const isHidden = useRef(false);
  const drops = useRef(new Set<() => void>());
  // A layout effect: the content asks in the same commit, when its effects end.
  useLayoutEffect(() => {
    isHidden.current = isOpen && !isShown;
  }, [isOpen, isShown]);
  useEffect(() => {
    if (!isOpen) return;
    const waiting = drops.current;
    return () => {
      waiting.forEach((drop) => drop());
      waiting.clear();
    };
  }, [isOpen]);
  return useCallback(
    (drop) => {
      // If the sheet around this one is hidden, this one unmounts with its content, and the outer one has to wait.
      if (isHidden.current) drops.current.add(drop);
      else dropWithOuter(drop);
    },
    [dropWithOuter],
  );
}
