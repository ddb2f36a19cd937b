import type { GestureResponderEvent } from 'react-native';

/** Devices give a list the swipes over it by themselves. */
export function isOnScrolledList(_event: GestureResponderEvent): boolean {
  return false;
}
