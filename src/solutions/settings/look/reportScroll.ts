import { Animated } from 'react-native';

/** Both tabs move the one preview above them. */
export function reportScroll(scroll: Animated.Value) {
  // The preview changes its height, which the native driver cannot do.
  return Animated.event([{ nativeEvent: { contentOffset: { y: scroll } } }], { useNativeDriver: false });
}
