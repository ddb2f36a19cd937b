import type { NativeSyntheticEvent } from 'react-native';

/** Whether an element has got the focus from a keyboard, not by a touch or from a dialog that has closed. */
export function isFocusVisible({ target }: NativeSyntheticEvent<unknown>): boolean {
  return (target as unknown as Element).matches(':focus-visible');
}
