import { Easing } from 'react-native';

/** The flash of a calendar event that was searched for. */
export const highlightAnimatedConfig = {
  toValue: 1,
  duration: 1000,
  easing: Easing.ease,
  useNativeDriver: false,
};
