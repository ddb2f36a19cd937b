import { Easing } from 'react-native';

/** The animation that highlights a calendar event found by the search. */
export const highlightAnimatedConfig = {
  toValue: 1,
  duration: 1000,
  easing: Easing.ease,
  useNativeDriver: false,
};
