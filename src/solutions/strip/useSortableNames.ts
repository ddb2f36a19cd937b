import { type ComponentType, useEffect, useState } from 'react';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { useStores } from '@/stores/useStores';
import type { SortableNamesProps } from './SortableNames';

/** On a slow network the names can soon be pressed, and dragged later. */
const LONGEST_WAIT = 2000;

/**
 * The sortable row that replaces the plain names. Loading and rendering it would delay the first records, so it comes
 * once they are on the screen.
 */
export function useSortableNames(isWanted: boolean) {
  const { solutionStore } = useStores();
  const [SortableNames, setSortableNames] = useState<ComponentType<SortableNamesProps>>();
  const [isLate, setIsLate] = useState(false);
  // Not observed any more once the row is there.
  const isNext = isWanted && !SortableNames && !solutionStore.isLoading;

  useEffect(() => {
    if (!isNext) return undefined;
    const load = () =>
      import('./SortableNames').then(
        (loaded) => setSortableNames(() => loaded.SortableNames),
        (error: unknown) => {
          void ErrorReportingService.captureException(error);
          setIsLate(true);
        },
      );
    // The second frame comes once the first one has been painted.
    let frame = requestAnimationFrame(() => {
      frame = requestAnimationFrame(() => void load());
    });
    const timer = setTimeout(() => setIsLate(true), LONGEST_WAIT);
    return () => {
      cancelAnimationFrame(frame);
      clearTimeout(timer);
    };
  }, [isNext]);

  return {
    SortableNames: isWanted ? SortableNames : undefined,
    /** A press would be lost when the sortable row replaces the button under it. */
    isReplacing: isWanted && !SortableNames && !isLate,
  };
}
