import { useIsFocused } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { useLatest } from '@/utils/useLatest';

/**
 * Returns a function that causes a load. Many causes in quick succession lead to one: it waits for `pause` milliseconds,
 * until the screen is in front and `isReady`, and for the end of the load before it.
 *
 * @param load handles its own errors
 */
export function useLoadSoon(load: () => Promise<void>, pause: number, isReady = true): () => void {
  const isFocused = useIsFocused();
  const [isWanted, setIsWanted] = useState(false);
  const [isLoading, setIsLoading] = useState(false);
  const latest = useLatest(load);

  useEffect(() => {
    if (!isWanted || !isReady || !isFocused || isLoading) return undefined;
    const timer = setTimeout(() => {
      setIsWanted(false);
      setIsLoading(true);
      void latest.current().finally(() => setIsLoading(false));
    }, pause);
    return () => clearTimeout(timer);
  }, [isWanted, isReady, isFocused, isLoading, pause, latest]);

  return useCallback(() => setIsWanted(true), []);
}
