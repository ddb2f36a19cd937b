import type { GestureResponderEvent } from 'react-native';

/**
 * Whether a touch is on a list that can still scroll up, or that keeps its swipes to itself at the top as well: such a
 * swipe must not close the sheet around it.
 */
export function isOnScrolledList({ nativeEvent }: GestureResponderEvent): boolean {
  let element = nativeEvent.target as unknown as Element | null;
  while (element && element.scrollTop === 0 && getComputedStyle(element).overscrollBehaviorY !== 'contain') {
    element = element.parentElement;
  }
  return element !== null;
}
