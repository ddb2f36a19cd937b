import { type RefObject, useState } from 'react';
import { PanResponder } from 'react-native';
import { isOnScrolledList } from '@/platform/isOnScrolledList';
import { useLatest } from '@/utils/useLatest';

const SMALLEST_SPEED = 0.3;
const LARGEST_DRIFT = 80;

/** Created once per view, because a gesture in progress must survive re-renders. */
function createDownwardSwipe(onSwipe: RefObject<(() => void) | undefined>) {
  let belongsToList = false;
  return PanResponder.create({
    onStartShouldSetPanResponderCapture: (event) => {
      belongsToList = isOnScrolledList(event);
      return false;
    },
    onMoveShouldSetPanResponder: (_event, { dx, dy }) =>
      !belongsToList && onSwipe.current !== undefined && dy > 10 && dy > Math.abs(dx) * 2,
    onPanResponderRelease: (_event, { dx, dy, vy }) => {
      if (dy > 0 && vy > SMALLEST_SPEED && Math.abs(dx) < LARGEST_DRIFT) onSwipe.current?.();
    },
  });
}

/** Gesture handlers that close a view when it is swiped down; scrolling content keeps its own gestures. */
export function useDownwardSwipe(onSwipe?: () => void) {
  const latest = useLatest(onSwipe);
  const [{ panHandlers }] = useState(() => createDownwardSwipe(latest));
  return panHandlers;
}
