import { type ComponentRef, useRef } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent, ScrollView } from 'react-native';

/** The space above and below the cursor's line. */
const MARGIN = 40;

/**
 * Keeps the cursor visible: the editor grows with its text, so the scroll view around it must follow the
 * cursor.
 */
export function useCursorInView() {
  const scroller = useRef<ComponentRef<typeof ScrollView>>(null);
  const offset = useRef(0);
  const height = useRef(0);
  const cursor = useRef<number>(undefined);

  const follow = () => {
    const y = cursor.current;
    if (y === undefined || !height.current) return;
    const isBelow = y + MARGIN > offset.current + height.current;
    const isAbove = y - MARGIN < offset.current;
    if (!isBelow && !isAbove) return;
    scroller.current?.scrollTo({ y: Math.max(0, isBelow ? y + MARGIN - height.current : y - MARGIN) });
  };

  return {
    followCursor(y: number) {
      cursor.current = y;
      follow();
    },
    scrollProps: {
      ref: scroller,
      // The cursor moves to a new line before the editor grows, so follow again.
      onContentSizeChange: follow,
      scrollEventThrottle: 16,
      onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
        offset.current = nativeEvent.contentOffset.y;
      },
      onLayout({ nativeEvent }: LayoutChangeEvent) {
        height.current = nativeEvent.layout.height;
      },
    },
  };
}
