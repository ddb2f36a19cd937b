import { useSyncExternalStore } from 'react';
import { MINUTE, subscribeToMinutes } from './useToday';

const getMinute = () => Math.floor(Date.now() / MINUTE);
const getNone = () => 0;

/**
 * Renders again each minute. For everything that shows an age or an end, such as "5 minutes ago": the app may stay open
 * for days. Returns the minutes since 1970, as a dependency for `useMemo`.
 *
 * @param isNeeded whether the component shows an age at all
 */
export function useMinute(isNeeded = true): number {
  const read = isNeeded ? getMinute : getNone;
  return useSyncExternalStore(subscribeToMinutes, read, read);
}
