import type { ReactNode } from 'react';
import type { Animated, StyleProp, ViewStyle } from 'react-native';

export interface StaysInViewProps {
  scrollX: Animated.Value;
  /** How far from the left edge it stands. */
  start?: number;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}
