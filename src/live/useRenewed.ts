import { useEffect, useId, useRef } from 'react';
import { MINUTE } from '@/fields/dates/useToday';
import { dependsOnTime } from '@/model/reports/dependsOnDay';
import type { FilterGroupModel } from '@/model/reports/filterTree';
import { useLatest } from '@/utils/useLatest';
import { catchUp } from './catchUp';
import { hearFields } from './hearFields';
import { hearRecords } from './hearRecords';
import { useFollowedTable } from './useFollowedTable';
import { useLoadSoon } from './useLoadSoon';

/** The time from a change to the load, and the shortest time between two loads, in milliseconds. */
const PAUSE = 3000;

interface Reasons {
  /** The table whose records are counted or summed up; without one, only the time is a reason. */
  applicationId?: string;
  filter: Pick<FilterGroupModel, 'conditions'> | undefined;
  /** False during the first load. */
  isReady: boolean;
}

/**
 * Loads again, without alerts, what only the platform can tell: after others have changed records or fields of the table, and
 * every few minutes when something may have fallen due. Call it in an observer.
 */
export function useRenewed(
  load: () => Promise<void>,
  { applicationId = '', filter, isReady }: Reasons,
): void {
  const listener = useId();
  const latest = useLatest(load);
  const isShown = useRef(true);
  useEffect(() => {
    isShown.current = true;
    return () => void (isShown.current = false);
  }, []);
  const loadSoon = useLoadSoon(
    () =>
      catchUp(
        () => latest.current(),
        () => isShown.current,
      ),
    PAUSE,
    isReady,
  );

  useFollowedTable(applicationId);
  useEffect(() => {
    if (!applicationId) return undefined;
    const removers = [
      hearRecords(applicationId, listener, loadSoon),
      hearFields(listener, (id) => id === applicationId && loadSoon()),
    ];
    return () => removers.forEach((remove) => remove());
  }, [applicationId, listener, loadSoon]);

  const isTimed = dependsOnTime(filter);
  useEffect(() => {
    if (!isTimed) return undefined;
    const timer = setInterval(loadSoon, 3 * MINUTE);
    return () => clearInterval(timer);
  }, [isTimed, loadSoon]);
}
