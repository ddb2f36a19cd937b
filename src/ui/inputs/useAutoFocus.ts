import { type ComponentRef, useEffect, useRef } from 'react';
import type { TextInput } from 'react-native';
import { goToEnd } from './selectText';

const DELAY = 100;

/**
 * Focuses an input with a short delay: inside a sheet, it would lose the focus again during the opening
 * animation.
 */
export function useAutoFocus(enabled = true) {
  const input = useRef<ComponentRef<typeof TextInput>>(null);
  useEffect(() => {
    if (!enabled) return;
    const timer = setTimeout(() => {
      input.current?.focus();
      goToEnd(input.current);
    }, DELAY);
    return () => clearTimeout(timer);
  }, [enabled]);
  return input;
}
