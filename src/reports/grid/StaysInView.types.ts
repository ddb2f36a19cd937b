import type { ReactNode } from 'react';
import type { Animated, StyleProp, ViewStyle } from 'react-native';

export interface StaysInViewProps {
  scrollX: Animated.Value;
  /** The distance from the left edge. */
  start?: number;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}
