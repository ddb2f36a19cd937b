import { useState } from 'react';
import { Animated } from 'react-native';
import { useNativeDriver } from '@/ui/theme/nativeDriver';

export const HEADER_MAX_HEIGHT = 140;
export const HEADER_MIN_HEIGHT = 84;
export const DEFAULT_NAVBAR_COLOR = '#3A86FF';
/** How far the header grows while the list is pulled down. */
export const PULL = 30;
const COLLAPSED_AT = HEADER_MAX_HEIGHT + HEADER_MIN_HEIGHT - PULL;

/** A header that shrinks to a bar while the content below is scrolled. */
export function useCollapsingHeader() {
  const [offset] = useState(() => new Animated.Value(0));
  const [header] = useState(() => {
    const follow = (...outputRange: number[]) =>
      offset.interpolate({ inputRange: [-PULL, 0, COLLAPSED_AT], outputRange, extrapolate: 'clamp' });
    return {
      onScroll: Animated.event([{ nativeEvent: { contentOffset: { y: offset } } }], { useNativeDriver }),
      /** Moves a cover of the largest height, so that only the wanted part of it is in sight. */
      coverOffset: follow(0, -PULL, HEADER_MIN_HEIGHT - HEADER_MAX_HEIGHT - PULL),
      openOpacity: follow(1, 1, 0),
      barOpacity: follow(0, 0, 1),
    };
  });
  return header;
}
