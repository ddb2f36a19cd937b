/*
 * Rotates its children with CSS keyframes instead of an animated value, so it needs no effect and
 * no cleanup.
 */
import { View, type ViewStyle } from 'react-native';
import type { SpinningProps } from './Spinning';

/** A CSS animation keeps running while JavaScript is busy. */
export function Spinning({ children, duration }: SpinningProps) {
  const animation = {
    animationKeyframes: { from: { transform: 'rotate(0deg)' }, to: { transform: 'rotate(360deg)' } },
    animationDuration: `${duration}ms`,
    animationIterationCount: 'infinite',
    animationTimingFunction: 'linear',
  };
  // The cast is needed because React Native's `ViewStyle` type does not include the web's
  // animation properties.
  return <View style={animation as ViewStyle}>{children}</View>;
}
