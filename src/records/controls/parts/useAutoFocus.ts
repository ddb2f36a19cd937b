import { type ComponentRef, useEffect, useRef } from 'react';
import type { TextInput } from 'react-native';

const DELAY = 100;

/** Focuses an input shortly after it is shown: one inside a sheet that still moves would lose the focus again. */
export function useAutoFocus(enabled = true) {
  const input = useRef<ComponentRef<typeof TextInput>>(null);
  useEffect(() => {
    if (!enabled) return;
    const timer = setTimeout(() => input.current?.focus(), DELAY);
    return () => clearTimeout(timer);
  }, [enabled]);
  return input;
}
