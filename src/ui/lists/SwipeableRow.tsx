import { useFocusEffect } from '@react-navigation/native';
import { type ReactNode, useCallback, useEffect, useState } from 'react';
import { Animated, PanResponder, Pressable, type StyleProp, View, type ViewStyle } from 'react-native';
import { isAndroid } from '@/platform/device';
import { makeStyles } from '../theme/makeStyles';
import { useNativeDriver } from '../theme/nativeDriver';
import { SmallFont } from '../theme/typography';

export interface SwipeAction {
  title: string;
  color: string;
  onPress: (close: () => void) => void;
  testID?: string;
}

type Props = {
  /** The actions that a swipe to the left reveals. */
  actions: readonly SwipeAction[];
  actionWidth: number;
  isEnabled?: boolean;
  /** The row is inside a horizontal scroller, whose gesture takes precedence. */
  isInSideScroller?: boolean;
  onOpen?: () => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

const SMALLEST_MOVE = 10;
/** The fraction of the width at which the row stays open; swipes on Android end earlier. */
const OPENING_SHARE = isAndroid ? 0.09 : 0.5;

const useStyles = makeStyles(({ colors }) => ({
  row: { overflow: 'hidden' },
  // Otherwise mobile browsers handle the horizontal swipes themselves.
  ownSwipes: { touchAction: 'pan-y' } as ViewStyle,
  content: { zIndex: 1 },
  actions: { position: 'absolute', top: 0, right: 0, bottom: 0, flexDirection: 'row' },
  action: { alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.7 },
  title: { fontWeight: '500', color: colors.main.light },
}));

/** In a browser, a drag ends with a click, which would press the parent. */
const keepClicks = { onClick: (event: { stopPropagation: () => void }) => event.stopPropagation() } as object;

/** Created once per row, because a gesture in progress must survive re-renders. */
function createRowSwipe(
  offset: Animated.Value,
  setState: (state: { isMoving: boolean; isOpen?: boolean }) => void,
) {
  let width = 0;
  let isEnabled = true;
  let start = 0;
  const settle = (isOpen: boolean) => {
    start = isOpen ? -width : 0;
    setState({ isMoving: false, isOpen });
    Animated.spring(offset, { toValue: start, useNativeDriver, bounciness: 0, speed: 20 }).start();
  };
  const { panHandlers } = PanResponder.create({
    onMoveShouldSetPanResponder: (_event, { dx, dy }) =>
      isEnabled && Math.abs(dx) > SMALLEST_MOVE && Math.abs(dx) > Math.abs(dy) * 1.5 && (dx < 0 || start < 0),
    onPanResponderGrant: () => setState({ isMoving: true }),
    onPanResponderMove: (_event, { dx }) => offset.setValue(Math.min(0, Math.max(-width, start + dx))),
    onPanResponderTerminationRequest: () => false,
    onPanResponderTerminate: () => settle(start < 0),
    onPanResponderRelease: (_event, { dx }) => {
      const isFar = Math.abs(dx) > width * OPENING_SHARE;
      settle(isFar ? dx < 0 : start < 0);
    },
  });
  return {
    panHandlers,
    open: () => settle(true),
    close() {
      if (start < 0) settle(false);
    },
    setOptions(newWidth: number, newIsEnabled: boolean) {
      width = newWidth;
      isEnabled = newIsEnabled;
    },
  };
}

/** A list row that reveals actions when swiped or focused by keyboard. */
export function SwipeableRow({
  actions,
  actionWidth,
  isEnabled = true,
  isInSideScroller = false,
  onOpen,
  style,
  children,
}: Props) {
  const styles = useStyles();
  const [{ isMoving, isOpen }, setState] = useState({ isMoving: false, isOpen: false });
  const [offset] = useState(() => new Animated.Value(0));
  const [swipe] = useState(() =>
    createRowSwipe(offset, (change) => setState((state) => ({ ...state, ...change }))),
  );
  const width = actions.length * actionWidth;
  useEffect(() => swipe.setOptions(width, isEnabled), [swipe, width, isEnabled]);
  useEffect(() => {
    if (isOpen) onOpen?.();
    // Not when only the callback changes.
    // oxlint-disable-next-line react/exhaustive-deps
  }, [isOpen]);
  // Hidden while closed, or the actions would show through at rounded corners.
  const opacity = offset.interpolate({ inputRange: [-1, 0], outputRange: [1, 0], extrapolate: 'clamp' });
  // Close the row when the screen loses the focus, so that it is closed when the member comes back.
  useFocusEffect(useCallback(() => swipe.close, [swipe]));

  if (!isEnabled) return <View style={style}>{children}</View>;
  return (
    <View
      {...swipe.panHandlers}
      {...keepClicks}
      style={[styles.row, !isInSideScroller && styles.ownSwipes, style]}
    >
      <Animated.View
        pointerEvents={isMoving ? 'none' : 'auto'}
        style={[styles.content, { transform: [{ translateX: offset }] }]}
      >
        {children}
      </Animated.View>
      <Animated.View style={[styles.actions, { opacity }]}>
        {actions.map(({ title, color, onPress, testID }) => (
          <Pressable
            key={title}
            testID={testID}
            accessibilityRole="button"
            onFocus={swipe.open}
            onBlur={swipe.close}
            onPress={() => onPress(swipe.close)}
            style={({ pressed }) => [
              styles.action,
              { width: actionWidth, backgroundColor: color },
              pressed && styles.pressed,
            ]}
          >
            <SmallFont numberOfLines={1} style={styles.title}>
              {title}
            </SmallFont>
          </Pressable>
        ))}
      </Animated.View>
    </View>
  );
}
