import { type ComponentRef, useImperativeHandle, useMemo, useRef, useState } from 'react';
import { Animated, type NativeScrollEvent, View } from 'react-native';
import { ScrollView } from 'react-native-gesture-handler';
import { useNativeDriver } from '@/ui/theme/nativeDriver';
import { useLatest } from '@/utils/useLatest';
import type { BoardScrollerProps } from './BoardScroller.types';

/** Scrolls the cards vertically, inside of what scrolls cards and column headers horizontally. */
export function BoardScroller({
  width,
  height,
  headers,
  afterHeaders,
  scrollX,
  onScroll,
  ref,
  children,
}: BoardScrollerProps) {
  const horizontal = useRef<ComponentRef<typeof Animated.ScrollView>>(null);
  const vertical = useRef<ComponentRef<typeof ScrollView>>(null);
  const position = useRef({ left: 0, top: 0 });
  const [isHorizontalEnabled, setHorizontalEnable] = useState(true);
  const report = useLatest((change: { left?: number; top?: number }) => {
    position.current = { ...position.current, ...change };
    onScroll(change);
  });
  const followX = useMemo(
    () =>
      Animated.event<NativeScrollEvent>([{ nativeEvent: { contentOffset: { x: scrollX } } }], {
        useNativeDriver,
        listener: ({ nativeEvent }) => report.current({ left: nativeEvent.contentOffset.x }),
      }),
    [scrollX, report],
  );
  useImperativeHandle(ref, () => ({
    setHorizontalEnable,
    scrollBy(x, y) {
      const { left, top } = position.current;
      if (x) horizontal.current?.scrollTo({ x: Math.max(0, left + x), animated: false });
      if (y) vertical.current?.scrollTo({ y: Math.max(0, top + y), animated: false });
    },
  }));
  return (
    <Animated.ScrollView
      ref={horizontal}
      horizontal
      keyboardShouldPersistTaps="handled"
      scrollEnabled={isHorizontalEnabled}
      bounces={false}
      overScrollMode="never"
      scrollEventThrottle={1}
      onScroll={followX}
    >
      <View style={{ width }}>
        <View>
          {headers}
          {afterHeaders}
        </View>
        <ScrollView
          ref={vertical}
          nestedScrollEnabled
          keyboardShouldPersistTaps="handled"
          keyboardDismissMode="on-drag"
          bounces={false}
          scrollEventThrottle={16}
          onScroll={({ nativeEvent }) => report.current({ top: nativeEvent.contentOffset.y })}
        >
          <View style={{ height }}>{children}</View>
        </ScrollView>
      </View>
    </Animated.ScrollView>
  );
}
