import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useStores } from '@/stores/useStores';
import { useLatest } from '@/utils/useLatest';

/**
 * Closes a sheet of the open view when somebody else deletes that view. The solution screen below says so. Call it in an
 * observer.
 */
export function useCloseWithView(close: () => void): void {
  const { reportListStore } = useStores();
  const { reportId } = useCurrentSolution();
  useCloseWhenGone(
    reportListStore.reports.some(({ id }) => id === reportId),
    close,
  );
}

/** The same for a sheet of the open table. */
export function useCloseWithTable(close: () => void): void {
  useCloseWhenGone(useCurrentSolution().applicationId !== '', close);
}

function useCloseWhenGone(isThere: boolean, close: () => void): void {
  // The report of a widget is never listed.
  const [wasThere] = useState(isThere);
  const isFocused = useIsFocused();
  const isGone = wasThere && !isThere && isFocused;
  const latest = useLatest(close);
  useEffect(() => {
    if (isGone) latest.current();
  }, [isGone, latest]);
}
