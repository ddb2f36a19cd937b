import { StyleSheet, View } from 'react-native';
import type { GridAnimatedScrollViewProps } from './GridAnimatedScrollView.types';

const styles = StyleSheet.create({ FlatListWrapper: { flex: 1, minHeight: 0 } });

/** In a browser the rows' own scroller goes both ways. A report that opens gets a new one, at its start. */
export function GridAnimatedScrollView({ reportId, children }: GridAnimatedScrollViewProps) {
  return (
    <View key={reportId} style={styles.FlatListWrapper}>
      {children}
    </View>
  );
}
