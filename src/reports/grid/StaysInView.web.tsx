import { StyleSheet, View, type ViewStyle } from 'react-native';
import type { StaysInViewProps } from './StaysInView.types';

const styles = StyleSheet.create({
  sticky: { position: 'sticky' as ViewStyle['position'], alignSelf: 'flex-start' },
});

/** Keeps its content in place while the grid scrolls horizontally. */
export function StaysInView({ start = 0, style, children }: StaysInViewProps) {
  return (
    <View pointerEvents="box-none" style={[styles.sticky, { left: start }, style]}>
      {children}
    </View>
  );
}
