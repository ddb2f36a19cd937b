import { useEffect, useState } from 'react';
import { PanResponder } from 'react-native';
import { isOnScrolledList } from '@/platform/isOnScrolledList';

const SMALLEST_SPEED = 0.3;
const LARGEST_DRIFT = 80;

/** Made once per view, because a gesture under way must outlive a new render. */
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

/** Handlers for a view that closes when it is swiped down; content that scrolls keeps its own swipes. */
export function useDownwardSwipe(onSwipe?: () => void) {
  const [swipe] = useState(createDownwardSwipe);
  useEffect(() => swipe.setAction(onSwipe), [swipe, onSwipe]);
  return swipe.panHandlers;
}
