import { StyleSheet, View } from 'react-native';
import type { GridAnimatedScrollViewProps } from './GridAnimatedScrollView.types';

const styles = StyleSheet.create({ FlatListWrapper: { flex: 1, minHeight: 0 } });

/**
 * In a browser, `GridScroller` scrolls in both directions. The key remounts it for another report, which
 * resets the scroll position.
 */
export function GridAnimatedScrollView({ reportId, children }: GridAnimatedScrollViewProps) {
  return (
    <View key={reportId} style={styles.FlatListWrapper}>
      {children}
    </View>
  );
}
