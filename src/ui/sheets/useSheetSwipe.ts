import { createContext, type RefObject, useState } from 'react';
import { Animated, type GestureResponderHandlers, PanResponder } from 'react-native';
import { isOnScrolledList } from '@/platform/isOnScrolledList';
import { useLatest } from '@/utils/useLatest';
import { useNativeDriver } from '../theme/nativeDriver';

export type SwipeDirection = 'up' | 'down' | 'left' | 'right';

const CLOSING_DISTANCE = 90;
const CLOSING_SPEED = 0.5;

/** For the header of a sheet that is pulled down by it. Undefined where the sheet can be swiped anywhere, or not at all. */
export const PullHandlers = createContext<GestureResponderHandlers | undefined>(undefined);

interface Action {
  directions: SwipeDirection[];
  onClose?: () => void;
}

/** Created once per sheet, because a gesture in progress must survive re-renders. */
function createSheetSwipe(offset: Animated.Value, action: RefObject<Action>) {
  let belongsToList = false;
  const isTowards = (dx: number, dy: number) => action.current.directions.includes(directionOf(dx, dy));
  const settle = () => Animated.spring(offset, { toValue: 0, useNativeDriver, bounciness: 0 }).start();
  return PanResponder.create({
    onStartShouldSetPanResponderCapture: (event) => {
      belongsToList = isOnScrolledList(event);
      return false;
    },
    onMoveShouldSetPanResponder: (_event, { dx, dy }) =>
      !belongsToList && Math.max(Math.abs(dx), Math.abs(dy)) > 10 && isTowards(dx, dy),
    onPanResponderMove: (_event, { dy }) => offset.setValue(Math.max(0, dy)),
    onPanResponderTerminate: settle,
    onPanResponderRelease: (_event, { dx, dy, vx, vy }) => {
      const isFar = Math.max(Math.abs(dx), Math.abs(dy)) > CLOSING_DISTANCE;
      const isFast = Math.max(Math.abs(vx), Math.abs(vy)) > CLOSING_SPEED;
      // Closing replaces this animation; a sheet that asks for confirmation first stays open.
      settle();
      if (isTowards(dx, dy) && (isFar || isFast)) action.current.onClose?.();
    },
  });
}

/** Lets a sheet follow the finger, and closes it when it was swiped far or fast enough. */
export function useSheetSwipe(offset: Animated.Value, directions: SwipeDirection[], onClose?: () => void) {
  const action = useLatest({ directions, onClose });
  const [{ panHandlers }] = useState(() => createSheetSwipe(offset, action));
  return panHandlers;
}

function directionOf(dx: number, dy: number): SwipeDirection {
  if (Math.abs(dx) > Math.abs(dy)) return dx > 0 ? 'right' : 'left';
  return dy > 0 ? 'down' : 'up';
}
