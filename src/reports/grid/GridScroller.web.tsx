import { observer } from 'mobx-react-lite';
import { type ComponentRef, startTransition, useEffect, useImperativeHandle, useRef } from 'react';
import { ScrollView, StyleSheet, View, type ViewStyle } from 'react-native';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useGrid } from './GridContext';
import { rowMargins, TITLES_HEIGHT } from './gridGeometry';
import type { GridScrollerProps } from './GridScroller.types';
import { useGridKeys } from './useGridKeys.web';

const styles = StyleSheet.create({
  scroller: { flex: 1, overflowX: 'auto' } as ViewStyle,
  rows: rowMargins,
  titles: { position: 'sticky' as ViewStyle['position'], top: 0, zIndex: 2 },
});

/**
 * Scrolls in both directions, because "sticky" is relative to the nearest scroller: here, it keeps both the
 * column headers at the top and the record titles at the left.
 */
export const GridScroller = observer(function GridScroller({
  width,
  contentHeight,
  rowCount,
  titles,
  onScroll,
  onHeight,
  ref,
  children,
}: GridScrollerProps) {
  const scroller = useRef<ComponentRef<typeof ScrollView>>(null);
  const rows = useRef<ComponentRef<typeof View>>(null);
  const { columnCount, fontScale, showColumnsAt } = useGrid();
  const { label: reportName } = useCurrentSolution().currentReport;
  const titlesHeight = TITLES_HEIGHT * fontScale;
  const getElement = () => scroller.current?.getScrollableNode() as unknown as HTMLElement | undefined;
  useGridKeys(getElement, rows, titlesHeight);
  useEffect(() => {
    startTransition(() => showColumnsAt(0));
    return () => showColumnsAt();
  }, [showColumnsAt]);
  useImperativeHandle(ref, () => ({
    scrollTo(top, isAnimated) {
      // Not the element's `scrollTo`, which react-native-web overrides: that would also scroll back to the
      // first column.
      getElement()?.scroll({ top, behavior: isAnimated ? 'smooth' : 'instant' });
    },
  }));
  const size = { 'aria-rowcount': rowCount + 1, 'aria-colcount': columnCount };
  return (
    <ScrollView
      ref={scroller}
      role="grid"
      aria-label={reportName}
      {...size}
      style={styles.scroller}
      contentContainerStyle={{ width }}
      scrollEventThrottle={1}
      onScroll={({ nativeEvent }) => {
        showColumnsAt(nativeEvent.contentOffset.x);
        onScroll(nativeEvent.contentOffset.y);
      }}
      onLayout={({ nativeEvent }) => onHeight(nativeEvent.layout.height - titlesHeight)}
    >
      <View style={styles.titles}>{titles}</View>
      <View ref={rows} style={[styles.rows, { height: contentHeight }]}>
        {children}
      </View>
    </ScrollView>
  );
});
