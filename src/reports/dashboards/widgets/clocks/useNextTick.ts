import { useEffect, useState } from 'react';
import { AppState } from 'react-native';

/**
 * The current time, which re-renders the component at each tick.
 *
 * @param delayTo returns the milliseconds from a moment to the next tick, or undefined when there is none. The same
 * function for as long as its answers are the same.
 */
export function useNextTick(delayTo: (now: number) => number | undefined): number {
  const [now, setNow] = useState(Date.now);

  useEffect(() => {
    const delay = delayTo(now);
    if (delay === undefined) return undefined;
    // Rendering has taken some of the time.
    const timer = setTimeout(() => setNow(Date.now()), now + delay - Date.now());
    return () => clearTimeout(timer);
  }, [now, delayTo]);

  // Timers stand still while the device sleeps.
  useEffect(() => {
    const subscription = AppState.addEventListener('change', (state) => {
      if (state === 'active') setNow(Date.now());
    });
    return () => subscription.remove();
  }, []);

  return now;
}
