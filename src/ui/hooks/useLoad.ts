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
 * @param load may pass the signal on, to cancel such requests
 * @param then receives the data once, before it is rendered: to update stores and forms
 */
export function useLoad<Data>(
  key: string | undefined,
  load: (signal: AbortSignal) => Promise<Data>,
  then?: (data: Data) => void,
) {
  const [attempt, setAttempt] = useState(0);
  const [outcome, setOutcome] = useState<Outcome<Data>>();
  const latest = useLatest([load, then] as const);

  useEffect(() => {
    if (key === undefined) return;
    const controller = new AbortController();
    const { signal } = controller;
    const run = async () => {
      const data = await latest.current[0](signal);
      if (signal.aborted) return;
      latest.current[1]?.(data);
      setOutcome({ key, data, hasFailed: false });
    };
    run().catch((error: unknown) => {
      void ErrorReportingService.captureException(error);
      if (signal.aborted) return;
      setOutcome((last) => ({ key, data: last?.key === key ? last.data : undefined, hasFailed: true }));
    });
    return () => controller.abort();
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
    /** Fetches again in the background: the last data stays until then, and also after a failure. */
    reload: useCallback(() => setAttempt((count) => count + 1), []),
  };
}
