/*
 * Delays a changing value with a timer that each change restarts.
 */
import { useEffect, useState } from 'react';

/** The debounced value; clearing it takes effect at once. */
export function useDebounce<Value>(value: Value, wait: number): Value {
  const [delayed, setDelayed] = useState(value);
  const isEmpty = value === '' || value == null;
  // Set during render, so that the old value is not painted again; 0 and false still wait.
  if (isEmpty && delayed !== value) setDelayed(value);

  useEffect(() => {
    if (isEmpty) return;
    const timer = setTimeout(() => setDelayed(value), wait);
    return () => clearTimeout(timer);
  }, [value, isEmpty, wait]);
  return delayed;
}
