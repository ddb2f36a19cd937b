import { useEffect, useState } from 'react';

/** Becomes true after the delay in milliseconds: for indicators that would only flash when loading is fast. */
export function useIsSlow(delay: number): boolean {
  const [isSlow, setIsSlow] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsSlow(true), delay);
    return () => clearTimeout(timer);
  }, [delay]);
  return isSlow;
}
