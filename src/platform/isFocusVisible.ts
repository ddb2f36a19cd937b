import type { NativeSyntheticEvent } from 'react-native';

/** Whether an element has got the focus from a keyboard. On devices nothing else gives it to buttons. */
export function isFocusVisible(_event: NativeSyntheticEvent<unknown>): boolean {
  return true;
}
