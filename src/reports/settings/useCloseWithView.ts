import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { useLatest } from '@/utils/useLatest';

/**
 * Closes a sheet with settings of the open view when somebody else deletes that view. The solution screen below says so.
 * Call it in an observer.
 */
export function useCloseWithView(close: () => void): void {
  const { reportListStore } = useStores();
  const { reportId } = useCurrentSolution();
  const isListed = reportListStore.reports.some(({ id }) => id === reportId);
  // The report of a widget never is.
  const [wasListed] = useState(isListed);
  const isFocused = useIsFocused();
  const isGone = wasListed && !isListed && isFocused;
  const latest = useLatest(close);
  useEffect(() => {
    if (isGone) latest.current();
  }, [isGone, latest]);
}
