import type { ReactNode } from 'react';
import type { Animated } from 'react-native';

export interface GridAnimatedScrollViewProps {
  /** The grid's horizontal position, never below 0. */
  scrollX: Animated.Value;
  reportId: string;
  children: ReactNode;
}
