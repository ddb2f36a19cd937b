import { type ComponentRef, useEffect, useImperativeHandle, useRef } from 'react';
import { ScrollView, StyleSheet, View, type ViewStyle } from 'react-native';
import { useGrid } from './GridContext';
import { rowMargins, TITLES_HEIGHT } from './gridGeometry';
import type { GridScrollerProps } from './GridScroller.types';

const styles = StyleSheet.create({
  scroller: { flex: 1, overflowX: 'auto' } as ViewStyle,
  rows: rowMargins,
  titles: { position: 'sticky' as ViewStyle['position'], top: 0, zIndex: 2 },
});

/**
 * Scrolls in both directions, because "sticky" is relative to the nearest scroller: here, it keeps both the
 * column headers at the top and the record titles at the left.
 */
export function GridScroller({
  width,
  contentHeight,
  titles,
  onScroll,
  onHeight,
  ref,
  children,
}: GridScrollerProps) {
  const scroller = useRef<ComponentRef<typeof ScrollView>>(null);
  const { fontScale, showColumnsAt } = useGrid();
  useEffect(() => showColumnsAt(0), [showColumnsAt]);
  useImperativeHandle(ref, () => ({
    scrollTo(top, isAnimated) {
      // Not the element's `scrollTo`, which react-native-web overrides: that would also scroll back to the
      // first column.
      const element = scroller.current?.getScrollableNode() as unknown as HTMLElement | undefined;
      element?.scroll({ top, behavior: isAnimated ? 'smooth' : 'instant' });
    },
  }));
  return (
    <ScrollView
      ref={scroller}
      role="grid"
      style={styles.scroller}
      contentContainerStyle={{ width }}
      scrollEventThrottle={1}
      onScroll={({ nativeEvent }) => {
        showColumnsAt(nativeEvent.contentOffset.x);
        onScroll(nativeEvent.contentOffset.y);
      }}
      onLayout={({ nativeEvent }) => onHeight(nativeEvent.layout.height - TITLES_HEIGHT * fontScale)}
    >
      <View style={styles.titles}>{titles}</View>
      <View style={[styles.rows, { height: contentHeight }]}>{children}</View>
    </ScrollView>
  );
}
