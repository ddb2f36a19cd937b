import { PanResponder } from 'react-native';

const SWIPE_DISTANCE = 40;

/** Turns horizontal swipes into month changes: left is forward. */
export function getMonthSwipe(addMonth: (count: number) => void) {
  return PanResponder.create({
    onMoveShouldSetPanResponder: (_event, { dx, dy }) => Math.abs(dx) > 15 && Math.abs(dx) > 2 * Math.abs(dy),
    onPanResponderRelease: (_event, { dx }) => {
      if (Math.abs(dx) > SWIPE_DISTANCE) addMonth(dx < 0 ? 1 : -1);
    },
  }).panHandlers;
}
