import { useEffect, useRef, useState } from 'react';

const GAP = 200;

/**
 * Delays a change that follows another one at once. In browsers the list only keeps its place when it has been laid
 * out between two changes.
 */
export function useSpacedChanges<Value>(value: Value): Value {
  const [shown, setShown] = useState(value);
  const changedAt = useRef(0);
  useEffect(() => {
    if (shown === value) return;
    const show = () => {
      changedAt.current = Date.now();
      setShown(() => value);
    };
    const timer = setTimeout(show, Math.max(0, changedAt.current + GAP - Date.now()));
    return () => clearTimeout(timer);
  }, [shown, value]);
  return shown;
}
