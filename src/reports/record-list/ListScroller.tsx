/*
 * Fulfils the scroller contract of `RowList` with a vertical `ScrollView`. It reports its offset
 * and its own visible height to the caller, and puts the rows into a box of the full content
 * height, so the scroll range does not depend on which rows are rendered.
 */
import { type ComponentRef, useImperativeHandle, useRef } from 'react';
import { Platform, ScrollView, View } from 'react-native';
import { rowMargins } from '../grid/gridGeometry';
import type { GridScrollerProps } from '../grid/GridScroller.types';

/** Scrolls the rows of a `RowList` that has no columns. */
export function ListScroller({
  width,
  contentHeight,
  titles,
  onScroll,
  onHeight,
  ref,
  children,
}: GridScrollerProps) {
  const scroller = useRef<ComponentRef<typeof ScrollView>>(null);
  // Callers get just this one method instead of the whole `ScrollView`. It jumps unless animation
  // is requested, and does nothing while the view is not mounted.
  useImperativeHandle(ref, () => ({
    scrollTo: (y, animated = false) => scroller.current?.scrollTo({ y, animated }),
  }));
  return (
    <ScrollView
      ref={scroller}
      nestedScrollEnabled
      keyboardShouldPersistTaps="handled"
      // In a browser, scrolling by the app itself would count, too.
      keyboardDismissMode={Platform.select({ web: 'none', default: 'on-drag' })}
      scrollEventThrottle={1}
      onScroll={({ nativeEvent }) => onScroll(nativeEvent.contentOffset.y)}
      onLayout={({ nativeEvent }) => onHeight(nativeEvent.layout.height)}
    >
      {titles}
      <View style={[rowMargins, { width, height: contentHeight }]}>{children}</View>
    </ScrollView>
  );
}
