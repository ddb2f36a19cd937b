import { type ComponentRef, useImperativeHandle, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScrollView } from 'react-native-gesture-handler';
import { rowMargins } from './gridGeometry';
import type { GridScrollerProps } from './GridScroller.types';

const styles = StyleSheet.create({ frame: { flex: 1 }, rows: rowMargins });

/** Scrolls the rows vertically; the scroller around it moves rows and column headers horizontally. */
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
  useImperativeHandle(ref, () => ({
    scrollTo: (y, animated = false) => scroller.current?.scrollTo({ y, animated }),
  }));
  return (
    <View role="grid" style={[styles.frame, { width }]}>
      {titles}
      <ScrollView
        ref={scroller}
        nestedScrollEnabled
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode="on-drag"
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => onScroll(nativeEvent.contentOffset.y)}
        onLayout={({ nativeEvent }) => onHeight(nativeEvent.layout.height)}
      >
        <View style={[styles.rows, { height: contentHeight }]}>{children}</View>
      </ScrollView>
    </View>
  );
}
