import { type ComponentRef, useRef } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent, ScrollView } from 'react-native';

/** Room for a line above and below the cursor. */
const MARGIN = 40;

/** The editor is as high as its text, so the view around it follows the cursor. */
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
      // A new line is there before the editor has grown by it.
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
