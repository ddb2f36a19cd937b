/*
 * Wraps the grid in a horizontal scroller and publishes its position in two ways: as the animated
 * value `scrollX`, and as calls to `showColumnsAt`, which chooses the columns to draw. Both start
 * again from 0 when another report is shown.
 */
import { type ComponentRef, useEffect, useMemo, useRef } from 'react';
import { Animated, type NativeScrollEvent, StyleSheet, View } from 'react-native';
import { useNativeDriver } from '@/ui/theme/nativeDriver';
import type { GridAnimatedScrollViewProps } from './GridAnimatedScrollView.types';
import { useGrid } from './GridContext';

const styles = StyleSheet.create({ FlatListWrapper: { flex: 1 }, content: { flexGrow: 1 } });

/** The horizontal scroller of the grid. Sticky elements follow `scrollX` without re-rendering. */
export function GridAnimatedScrollView({ scrollX, reportId, children }: GridAnimatedScrollViewProps) {
  const scroller = useRef<ComponentRef<typeof Animated.ScrollView>>(null);
  const { showColumnsAt } = useGrid();
  // Memoized so that renders do not attach a new animated event to the scroller.
  const onScroll = useMemo(
    () =>
      Animated.event<NativeScrollEvent>([{ nativeEvent: { contentOffset: { x: scrollX } } }], {
        useNativeDriver,
        // The event mapping moves `scrollX` without React, but the set of drawn columns is chosen
        // in JavaScript, so it needs this listener.
        listener: ({ nativeEvent }) => showColumnsAt(nativeEvent.contentOffset.x),
      }),
    [scrollX, showColumnsAt],
  );

  // Also runs on mount. The value and the columns are reset directly instead of waiting for the
  // scroll events of the animated way back, so the new report starts with its first columns.
  useEffect(() => {
    scroller.current?.scrollTo({ x: 0, animated: true });
    scrollX.setValue(0);
    showColumnsAt(0);
  }, [reportId, scrollX, showColumnsAt]);

  return (
    <Animated.ScrollView
      ref={scroller}
      horizontal
      bounces={false}
      overScrollMode="never"
      keyboardShouldPersistTaps="handled"
      scrollEventThrottle={1}
      onScroll={onScroll}
      contentContainerStyle={styles.content}
    >
      <View style={styles.FlatListWrapper}>{children}</View>
    </Animated.ScrollView>
  );
}
