/*
 * Keeps its content visible while `isInert` switches off touches and screen readers for everything
 * inside.
 */
import { View } from 'react-native';
import type { InertProps } from './Inert.types';

/** Shows content that cannot be used yet. */
export function Inert({ isInert, style, children }: InertProps) {
  // `accessibilityElementsHidden` works on iOS and `importantForAccessibility` on Android, so both
  // are needed.
  return (
    <View
      pointerEvents={isInert ? 'none' : 'auto'}
      accessibilityElementsHidden={isInert}
      importantForAccessibility={isInert ? 'no-hide-descendants' : 'auto'}
      style={style}
    >
      {children}
    </View>
  );
}
