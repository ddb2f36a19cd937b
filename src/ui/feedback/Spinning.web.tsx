import { View, type ViewStyle } from 'react-native';
import type { SpinningProps } from './Spinning';

/** The browser turns it on its own, so it keeps turning while the page's code is busy. */
export function Spinning({ children, duration }: SpinningProps) {
  const animation = {
    animationKeyframes: { from: { transform: 'rotate(0deg)' }, to: { transform: 'rotate(360deg)' } },
    animationDuration: `${duration}ms`,
    animationIterationCount: 'infinite',
    animationTimingFunction: 'linear',
  };
  return <View style={animation as ViewStyle}>{children}</View>;
}
