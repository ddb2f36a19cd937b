import { useCallback, useEffect, useState } from 'react';
import { ErrorReportingService } from '@/platform/ErrorReportingService';
import { useLatest } from '@/utils/useLatest';

interface Outcome<Data> {
  key: string;
  data?: Data;
  hasFailed: boolean;
}

/**
 * Fetches the data of a component, on mount and whenever `key` changes; an undefined key fetches nothing. A
 * response that arrives after the key has changed or after unmounting is ignored.
 *
 * @param then receives the data once, before it is rendered: to update stores and forms
 */
export function useLoad<Data>(
  key: string | undefined,
  load: () => Promise<Data>,
  then?: (data: Data) => void,
) {
  const [attempt, setAttempt] = useState(0);
  const [outcome, setOutcome] = useState<Outcome<Data>>();
  const latest = useLatest([load, then] as const);

  useEffect(() => {
    if (key === undefined) return;
    let isDropped = false;
    const run = async () => {
      const data = await latest.current[0]();
      if (isDropped) return;
      latest.current[1]?.(data);
      setOutcome({ key, data, hasFailed: false });
    };
    run().catch((error: unknown) => {
      void ErrorReportingService.captureException(error);
      if (!isDropped) setOutcome({ key, hasFailed: true });
    });
    return () => {
      isDropped = true;
    };
  }, [key, attempt, latest]);

  const current = outcome?.key === key ? outcome : undefined;
  return {
    data: current?.data,
    isLoading: key !== undefined && !current,
    hasFailed: current?.hasFailed ?? false,
    /** Fetches again after an error. */
    retry: useCallback(() => {
      setOutcome(undefined);
      setAttempt((count) => count + 1);
    }, []),
  };
}
