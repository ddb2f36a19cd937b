import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { tellNoticed } from '@/stores/noticeDeleted';
import { useStores } from '@/stores/useStores';
import { useLatest } from '@/utils/useLatest';

/** Milliseconds. A table that is moved to another solution is gone only for a moment. */
const PAUSE = 500;

/**
 * For an open editor of something that others may delete: says so, then calls `close`. Call it in an observer.
 *
 * @param isThere whether the stores still have it
 * @param name what the member calls it; may be empty when it is gone
 */
export function useDeletedNotice(isThere: boolean, name: string, close: () => void): void {
  const { appStore } = useStores();
  const [lastName, setLastName] = useState(name);
  const [isTold, setIsTold] = useState(false);
  if (isThere && name !== lastName) setLastName(name);
  if (isThere && isTold) setIsTold(false);
  const isFocused = useIsFocused();
  // While the member waits for a request, it may be the one that deletes it.
  const isGone = !isThere && !isTold && isFocused && !appStore.isLoading;
  const tell = useLatest(() => {
    setIsTold(true);
    tellNoticed(lastName);
    close();
  });
  useEffect(() => {
    if (!isGone) return undefined;
    const timer = setTimeout(() => tell.current(), PAUSE);
    return () => clearTimeout(timer);
  }, [isGone, tell]);
}
