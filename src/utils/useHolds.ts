import { useCallback, useState } from 'react';

/**
 * A flag that several callers can hold: it is on until all of them have called the function that they got from `hold`.
 */
export function useHolds(): [isHeld: boolean, hold: () => () => void] {
  const [count, setCount] = useState(0);
  const hold = useCallback(() => {
    setCount((held) => held + 1);
    return () => setCount((held) => held - 1);
  }, []);
  return [count > 0, hold];
}
