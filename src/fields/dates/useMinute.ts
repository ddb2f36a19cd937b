import { useSyncExternalStore } from 'react';
import { MINUTE, subscribeToMinutes } from './useToday';

const getMinute = () => Math.floor(Date.now() / MINUTE);

/**
 * Renders again each minute. For everything that shows an age or an end, such as "5 minutes ago": the app may stay open
 * for days. Returns the minutes since 1970, as a dependency for `useMemo`.
 */
export function useMinute(): number {
  return useSyncExternalStore(subscribeToMinutes, getMinute, getMinute);
}
