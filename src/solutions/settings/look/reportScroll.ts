import { Animated } from 'react-native';

/** Both tabs collapse the same preview above them. */
export function reportScroll(scroll: Animated.Value) {
  // The native driver cannot animate the preview's height.
  return Animated.event([{ nativeEvent: { contentOffset: { y: scroll } } }], { useNativeDriver: false });
}
