import { observer } from 'mobx-react-lite';
import { type ReactNode, type RefObject, useEffect, useRef, useState } from 'react';
import {
  Animated,
  PanResponder,
  type PanResponderGestureState,
  StyleSheet,
  useWindowDimensions,
  View,
} from 'react-native';
import { useCurrentSolution } from '@/stores/useCurrentSolution';
import { useIsPainted } from '@/ui/hooks/useIsPainted';
import { ArrowDownSmallIcon } from '@/ui/icons/icons';
import { getTextColorOn } from '@/ui/theme/colors';
import { useNativeDriver } from '@/ui/theme/nativeDriver';
import { useLatest } from '@/utils/useLatest';
import { useGrid } from './GridContext';
import { getThumbRow, getThumbTravel } from './quickScroll';
import type { RowListHandle } from './RowList';
import { StaysInView } from './StaysInView';

interface Props {
  dataLength: number;
  listRef: RefObject<RowListHandle | null>;
  /** The thumb's opacity: it appears when the list is scrolled. */
  quickScrollAnim: Animated.Value;
  children: ReactNode;
}

/**
 * The finger's speed, in points per second, above which the list jumps instead of scrolling; jumps are
 * throttled.
 */
const FAST = 200;
const JUMP_PERIOD = 300;
const THUMB_WIDTH = 64;
/** The rest is beyond the edge of the screen. */
const SEEN_WIDTH = 30;

const styles = StyleSheet.create({
  frame: { flex: 1, overflow: 'hidden' },
  layer: { position: 'absolute', top: 40, left: 0, right: 0, zIndex: 3 },
  edge: { alignItems: 'flex-end' },
  thumb: {
    width: THUMB_WIDTH,
    height: 48,
    marginRight: SEEN_WIDTH - THUMB_WIDTH,
    paddingLeft: 10,
    justifyContent: 'center',
    gap: 8,
    userSelect: 'none',
    borderTopLeftRadius: 24,
    borderBottomLeftRadius: 24,
  },
  up: { transform: [{ rotate: '180deg' }], alignSelf: 'flex-start' },
  down: { alignSelf: 'flex-start' },
});

/** A fast scroller: a thumb beside a long list that can be dragged from end to end. */
export const QuickScrollContainer = observer(function QuickScrollContainer(props: Props) {
  const { rowHeight } = useGrid();
  const { isScreenMode } = useCurrentSolution();
  const { height: windowHeight } = useWindowDimensions();
  // The thumb is invisible until the list is scrolled.
  const isPainted = useIsPainted();
  const list = { dataLength: props.dataLength, rowHeight, windowHeight };
  return (
    <View style={styles.frame}>
      {props.children}
      {isPainted && isScreenMode && getThumbTravel(list) ? <Thumb {...props} /> : null}
    </View>
  );
});

const Thumb = observer(function Thumb({ dataLength, listRef, quickScrollAnim }: Props) {
  const { rowHeight, scrollX, viewWidth } = useGrid();
  const { currentSolution } = useCurrentSolution();
  const { height: windowHeight } = useWindowDimensions();
  const list = { dataLength, rowHeight, windowHeight };
  const jump = useThrottledJump((row) => listRef.current?.scrollToRow(row));

  const [place] = useState(() => new Animated.Value(0));
  const restingOffset = useRef(0);
  const offset = useRef(0);
  const [isSeen, setIsSeen] = useState(false);

  useEffect(() => {
    // While invisible, the thumb must not catch touches on the rows.
    const listener = quickScrollAnim.addListener(({ value }) => value > 0 && setIsSeen(true));
    return () => quickScrollAnim.removeListener(listener);
  }, [quickScrollAnim]);

  const move = ({ dy, vy }: PanResponderGestureState) => {
    offset.current = Math.max(0, Math.min(restingOffset.current + dy, getThumbTravel(list) ?? 0));
    place.setValue(offset.current);
    const row = getThumbRow(list, offset.current);
    if (Math.abs(vy) * 1000 > FAST) jump(row);
    else listRef.current?.scrollToRow(row, true);
  };
  const rest = () => {
    restingOffset.current = offset.current;
  };
  const handlers = useLatest({ move, rest });
  const [responder] = useState(() =>
    PanResponder.create({
      onStartShouldSetPanResponder: () => true,
      onPanResponderTerminationRequest: () => false,
      onPanResponderMove: (_event, gesture) => {
        Animated.timing(quickScrollAnim, { toValue: 1, duration: 5000, useNativeDriver }).start();
        handlers.current.move(gesture);
      },
      onPanResponderRelease: () => handlers.current.rest(),
      onPanResponderTerminate: () => handlers.current.rest(),
    }),
  );

  return (
    <View pointerEvents="box-none" style={styles.layer}>
      <StaysInView scrollX={scrollX} style={[styles.edge, { width: viewWidth }]}>
        <Animated.View
          testID="quick-scroll"
          aria-hidden
          hitSlop={{ left: 36 }}
          pointerEvents={isSeen ? 'auto' : 'none'}
          {...responder.panHandlers}
          style={[
            styles.thumb,
            {
              backgroundColor: currentSolution.logo_color,
              opacity: quickScrollAnim,
              transform: [{ translateY: place }],
              // Prevents the page from scrolling while the thumb is dragged.
              touchAction: 'none',
            } as object,
          ]}
        >
          <View style={styles.up}>
            <ArrowDownSmallIcon fill={getTextColorOn(currentSolution.logo_color)} />
          </View>
          <View style={styles.down}>
            <ArrowDownSmallIcon fill={getTextColorOn(currentSolution.logo_color)} />
          </View>
        </Animated.View>
      </StaysInView>
    </View>
  );
});

/** A throttled jump: the first call takes effect at once, and the last one within the period at its end. */
function useThrottledJump(jumpTo: (row: number) => void) {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const waiting = useRef<number>(undefined);
  const latest = useLatest(jumpTo);
  useEffect(() => () => clearTimeout(timer.current), []);

  const [jump] = useState(() => {
    const endPeriod = () => {
      timer.current = undefined;
      const row = waiting.current;
      waiting.current = undefined;
      if (row !== undefined) startPeriod(row);
    };
    const startPeriod = (row: number) => {
      latest.current(row);
      timer.current = setTimeout(endPeriod, JUMP_PERIOD);
    };
    return (row: number) => {
      if (timer.current === undefined) startPeriod(row);
      else waiting.current = row;
    };
  });
  return jump;
}
