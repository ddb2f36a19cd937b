import type { GestureResponderEvent } from 'react-native';

/** On devices a list already gets the swipes over it. */
export function isOnScrolledList(_event: GestureResponderEvent): boolean {
  return false;
}
