import { type ComponentRef, useImperativeHandle, useRef } from 'react';
import { type FocusEvent, ScrollView, StyleSheet, View, type ViewStyle } from 'react-native';
import { isFocusVisible } from '@/platform/isFocusVisible';
import type { BoardScrollerProps } from './BoardScroller.types';

const styles = StyleSheet.create({
  scroller: { flex: 1, overflowX: 'auto' } as ViewStyle,
  headers: { position: 'sticky' as ViewStyle['position'], top: 0, zIndex: 2, order: -1 } as ViewStyle,
  afterHeaders: { height: 0 },
});

/** By themselves, browsers leave a focused card where it is if only its edge is in sight. */
function showWhole(event: FocusEvent) {
  const target = event.target as unknown as Element;
  if (isFocusVisible(event)) target.scrollIntoView({ block: 'nearest', inline: 'nearest' });
}

/** Scrolls in both directions, because "sticky" is relative to the nearest scroller. */
export function BoardScroller({
  width,
  height,
  headers,
  headersHeight,
  afterHeaders,
  onScroll,
  ref,
  children,
}: BoardScrollerProps) {
  const scroller = useRef<ComponentRef<typeof ScrollView>>(null);
  useImperativeHandle(ref, () => ({
    // Browsers let the inner scroller go first.
    setHorizontalEnable() {},
    scrollBy(left, top) {
      const element = scroller.current?.getScrollableNode() as unknown as HTMLElement | undefined;
      element?.scrollBy({ left, top, behavior: 'instant' });
    },
  }));
  return (
    <ScrollView
      ref={scroller}
      testID="board-scroller"
      style={[styles.scroller, { scrollPaddingTop: headersHeight } as ViewStyle]}
      contentContainerStyle={{ width }}
      scrollEventThrottle={1}
      onScroll={({ nativeEvent: { contentOffset } }) =>
        onScroll({ left: contentOffset.x, top: contentOffset.y })
      }
    >
      <View style={styles.headers}>{headers}</View>
      <View onFocus={showWhole} style={{ height }}>
        {children}
      </View>
      <View style={[styles.headers, styles.afterHeaders, { top: headersHeight }]}>
        <View style={{ top: -headersHeight }}>{afterHeaders}</View>
      </View>
    </ScrollView>
  );
}
