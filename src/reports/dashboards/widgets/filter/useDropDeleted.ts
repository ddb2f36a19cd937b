import { useEffect } from 'react';
import { useLatest } from '@/utils/useLatest';

/** Drops what somebody has deleted from the choice of a tile: without this, it would go on filtering unseen. */
export function useDropDeleted(hasDeleted: boolean, drop: () => void) {
  const latest = useLatest(drop);
  useEffect(() => {
    if (hasDeleted) latest.current();
  }, [hasDeleted, latest]);
}
