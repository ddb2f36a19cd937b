import { type RefObject, useEffect } from 'react';

/** Tells the sheet around an editor whether there are unsaved changes, so that it asks before it closes. */
export function useMarkChanged(markRef: RefObject<boolean>, isChanged: boolean) {
  useEffect(() => {
    markRef.current = isChanged;
    return () => {
      markRef.current = false;
    };
  }, [markRef, isChanged]);
}
