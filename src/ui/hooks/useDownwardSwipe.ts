import { useEffect, useState } from 'react';
import { PanResponder } from 'react-native';
import { isOnScrolledList } from '@/platform/isOnScrolledList';

const SMALLEST_SPEED = 0.3;
const LARGEST_DRIFT = 80;

/** Created once per view, because a gesture in progress must survive re-renders. */
function createDownwardSwipe() {
  let onSwipe: (() => void) | undefined;
  let belongsToList = false;
  const { panHandlers } = PanResponder.create({
    onStartShouldSetPanResponderCapture: (event) => {
      belongsToList = isOnScrolledList(event);
      return false;
    },
    onMoveShouldSetPanResponder: (_event, { dx, dy }) =>
      !belongsToList && onSwipe !== undefined && dy > 10 && dy > Math.abs(dx) * 2,
    onPanResponderRelease: (_event, { dx, dy, vy }) => {
      if (dy > 0 && vy > SMALLEST_SPEED && Math.abs(dx) < LARGEST_DRIFT) onSwipe?.();
    },
  });
  return {
    panHandlers,
    setAction(action?: () => void) {
      onSwipe = action;
    },
  };
}

/** Gesture handlers that close a view when it is swiped down; scrolling content keeps its own gestures. */
export function useDownwardSwipe(onSwipe?: () => void) {
  const [swipe] = useState(createDownwardSwipe);
  useEffect(() => swipe.setAction(onSwipe), [swipe, onSwipe]);
  return swipe.panHandlers;
}
