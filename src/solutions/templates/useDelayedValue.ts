import { useEffect, useState } from 'react';

/** Works a value out again once its inputs have rested for a while. */
export function useDelayedValue<T>(compute: () => T, inputs: readonly unknown[], delay: number): T {
  const [value, setValue] = useState(compute);
  useEffect(() => {
    const timer = setTimeout(() => setValue(compute()), delay);
    return () => clearTimeout(timer);
    // eslint-disable-next-line react/exhaustive-deps -- the caller names what the value depends on
  }, [...inputs, delay]);
  return value;
}
