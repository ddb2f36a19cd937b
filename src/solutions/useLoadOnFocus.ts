import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { withBusy } from '@/stores/withBusy';
import { useLatest } from '@/utils/useLatest';

/**
 * Loads the list of a tab into the stores, whenever the tab is opened.
 *
 * @param hasItems whether there are items to show already: then the list is loaded without the busy indicator
 */
export function useLoadOnFocus(load: () => Promise<void>, hasItems: () => boolean = () => false) {
  const [state, setState] = useState<'loading' | 'loaded' | 'failed'>('loading');
  const latest = useLatest({ load, hasItems });
  const start = useCallback(() => {
    const request = async () => {
      try {
        await latest.current.load();
        setState('loaded');
      } catch (error) {
        setState('failed');
        throw error;
      }
    };
    if (latest.current.hasItems()) request().catch(ErrorReportingService.captureException);
    else void withBusy(request);
  }, [latest]);
  useFocusEffect(start);
  return {
    /** Until the first load has ended. */
    isLoading: state === 'loading',
    hasFailed: state === 'failed',
    retry: start,
  };
}
