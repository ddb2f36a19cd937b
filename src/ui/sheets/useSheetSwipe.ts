import { createContext, type RefObject, useState } from 'react';
import { Animated, type GestureResponderHandlers, PanResponder } from 'react-native';
import { isOnScrolledList } from '@/platform/isOnScrolledList';
import { useLatest } from '@/utils/useLatest';
import { useNativeDriver } from '../theme/nativeDriver';

export type SwipeDirection = 'up' | 'down' | 'left' | 'right';
export const downwards: SwipeDirection[] = ['down'];

const CLOSING_DISTANCE = 90;
const CLOSING_SPEED = 0.3;
const LARGEST_DRIFT = 80;

/** For the header of a sheet that is pulled down by it. Undefined where the sheet can be swiped anywhere, or not at all. */
export const PullHandlers = createContext<GestureResponderHandlers | undefined>(undefined);

interface Action {
  directions: SwipeDirection[];
  onClose?: () => void;
}

/** Created once per sheet, because a gesture in progress must survive re-renders. */
function createSheetSwipe(action: RefObject<Action>, offset?: Animated.Value) {
  let belongsToList = false;
  const isTowards = (dx: number, dy: number) =>
    action.current.onClose !== undefined && action.current.directions.includes(directionOf(dx, dy));
  const settle = () =>
    offset && Animated.spring(offset, { toValue: 0, useNativeDriver, bounciness: 0 }).start();
  return PanResponder.create({
    onStartShouldSetPanResponderCapture: (event) => {
      belongsToList = isOnScrolledList(event);
      return false;
    },
    onMoveShouldSetPanResponder: (_event, { dx, dy }) =>
      !belongsToList && Math.max(Math.abs(dx), Math.abs(dy)) > 10 && isTowards(dx, dy),
    onPanResponderMove: (_event, { dy }) => offset?.setValue(Math.max(0, dy)),
    onPanResponderTerminate: settle,
    onPanResponderRelease: (_event, { dx, dy, vx, vy }) => {
      // Only a sheet that follows the finger shows how far it was pulled.
      const isFar = offset !== undefined && Math.max(Math.abs(dx), Math.abs(dy)) > CLOSING_DISTANCE;
      const isFast =
        Math.max(Math.abs(vx), Math.abs(vy)) > CLOSING_SPEED &&
        Math.min(Math.abs(dx), Math.abs(dy)) < LARGEST_DRIFT;
      // Closing replaces this animation; a sheet that asks for confirmation first stays open.
      settle();
      if (isTowards(dx, dy) && (isFar || isFast)) action.current.onClose?.();
    },
  });
}

/**
 * Closes a sheet that is swiped fast enough. Lists keep their own swipes.
 *
 * @param offset moves the sheet with the finger: pulling it far enough then closes it too
 */
export function useSheetSwipe(directions: SwipeDirection[], onClose?: () => void, offset?: Animated.Value) {
  const action = useLatest({ directions, onClose });
  const [{ panHandlers }] = useState(() => createSheetSwipe(action, offset));
  return panHandlers;
}

function directionOf(dx: number, dy: number): SwipeDirection {
  if (Math.abs(dx) > Math.abs(dy)) return dx > 0 ? 'right' : 'left';
  return dy > 0 ? 'down' : 'up';
}
