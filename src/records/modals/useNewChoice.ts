import { useRef } from 'react';
import { withBusy } from '@/stores/withBusy';
import { useSaveAndClose } from '@/ui/hooks/useSaveAndClose';

/**
 * For a modal with an `AddNewSelect`: `finish` also takes the choice that is being typed, and closes the modal once it is
 * saved. After a failure, the modal stays open with it.
 */
export function useNewChoice(close: () => void) {
  const finishRef = useRef<() => Promise<void> | undefined>(null);
  const { saveAndClose } = useSaveAndClose(close);
  const finish = () => {
    const saving = finishRef.current?.();
    if (saving) void withBusy(() => saveAndClose(() => saving));
    else close();
  };
  return { finishRef, finish };
}
