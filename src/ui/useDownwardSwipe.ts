import { useEffect, useRef, useState } from 'react';
import { PanResponder } from 'react-native';

const SMALLEST_SPEED = 0.3;
const LARGEST_DRIFT = 80;

/** Handlers for a view that closes when it is swiped down; content that scrolls keeps its own swipes. */
export function useDownwardSwipe(onSwipe?: () => void) {
  const swipe = useRef(onSwipe);
  useEffect(() => {
    swipe.current = onSwipe;
  });
  const [responder] = useState(() =>
    PanResponder.create({
      onMoveShouldSetPanResponder: (_event, { dx, dy }) =>
        swipe.current !== undefined && dy > 10 && dy > Math.abs(dx) * 2,
      onPanResponderRelease: (_event, { dx, dy, vy }) => {
        if (dy > 0 && vy > SMALLEST_SPEED && Math.abs(dx) < LARGEST_DRIFT) swipe.current?.();
      },
    }),
  );
  return responder.panHandlers;
}
