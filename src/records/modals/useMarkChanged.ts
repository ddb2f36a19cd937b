import { type RefObject, useEffect } from 'react';

/** Tells the sheet around an editor whether there are unsaved changes: see `isChanged` of `EditSheet`. */
export function useMarkChanged(markRef: RefObject<boolean>, isChanged: boolean) {
  useEffect(() => {
    markRef.current = isChanged;
    return () => {
      markRef.current = false;
    };
  }, [markRef, isChanged]);
}
