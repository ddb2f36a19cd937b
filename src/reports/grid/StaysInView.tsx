import { Animated } from 'react-native';
import type { StaysInViewProps } from './StaysInView.types';

/** Keeps its content in place while the grid scrolls horizontally. */
export function StaysInView({ scrollX, style, children }: StaysInViewProps) {
  return (
    <Animated.View pointerEvents="box-none" style={[style, { transform: [{ translateX: scrollX }] }]}>
      {children}
    </Animated.View>
  );
}
