import { useEffect, useState } from 'react';

/**
 * How many parts of a long screen to render: at first `step`, for what is in sight, and after each paint as many more,
 * so that the screen appears soon and keeps responding.
 *
 * A transition would do the same in smaller steps. But React starts it anew with each change of a store, and what it
 * has rendered of observers by then stays in memory.
 */
export function useCountGrowingOverTime(step: number, total: number): number {
  const [count, setCount] = useState(step);
  useEffect(() => {
    if (count === Infinity) return undefined;
    const timer = setTimeout(() => setCount(count < total ? count + step : Infinity));
    return () => clearTimeout(timer);
  }, [count, step, total]);
  return count;
}
