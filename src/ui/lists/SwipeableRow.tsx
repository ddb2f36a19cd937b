import { useFocusEffect } from '@react-navigation/native';
import { type ReactNode, useCallback, useEffect, useState } from 'react';
import { Animated, PanResponder, Pressable, type StyleProp, View, type ViewStyle } from 'react-native';
import { isAndroid } from '@/platform/device';
import { isFocusVisible } from '@/platform/isFocusVisible';
import { keepClicks } from '../buttons/keepClicks';
import { getTextColorOn } from '../theme/colors';
import { makeStyles } from '../theme/makeStyles';
import { useNativeDriver } from '../theme/nativeDriver';
import { SmallFont } from '../theme/typography';
import { RowActions } from './RowActions';

export interface SwipeAction {
  title: string;
  color: string;
  onPress: (close: () => void) => void;
  testID?: string;
}

type Props = {
  /** What the row is about: it tells its actions from those of other rows. */
  name: string;
  /** The actions that a swipe to the left reveals. */
  actions: readonly SwipeAction[];
  /** The actions that a swipe to the right reveals. */
  startActions?: readonly SwipeAction[];
  actionWidth: number;
  isEnabled?: boolean;
  /** The row is inside a horizontal scroller, whose gesture takes precedence. */
  isInSideScroller?: boolean;
  /** A press on the open row only closes it. */
  closesOnPress?: boolean;
  onOpen?: () => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

const SMALLEST_MOVE = 10;
/** The fraction of the width at which the row stays open; swipes on Android end earlier. */
const OPENING_SHARE = isAndroid ? 0.09 : 0.5;

const useStyles = makeStyles(() => ({
  row: { overflow: 'hidden' },
  // Otherwise mobile browsers handle the horizontal swipes themselves.
  ownSwipes: { touchAction: 'pan-y' } as ViewStyle,
  content: { zIndex: 1 },
  actions: { position: 'absolute', top: 0, bottom: 0, flexDirection: 'row' },
  atStart: { left: 0 },
  atEnd: { right: 0 },
  cover: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 },
  action: { alignItems: 'center', justifyContent: 'center', outlineOffset: -2 },
  pressed: { opacity: 0.7 },
  title: { fontWeight: '500', textAlign: 'center' },
}));

interface Widths {
  start: number;
  end: number;
}

/** Created once per row, because a gesture in progress must survive re-renders. */
function createRowSwipe(
  offset: Animated.Value,
  setState: (state: { isMoving: boolean; isOpen?: boolean }) => void,
) {
  let widths: Widths = { start: 0, end: 0 };
  let isEnabled = true;
  /** The offset at rest: positive when the actions at the start are open, negative for those at the end. */
  let rest = 0;
  const settle = (toValue: number) => {
    rest = toValue;
    setState({ isMoving: false, isOpen: rest !== 0 });
    Animated.spring(offset, { toValue, useNativeDriver, bounciness: 0, speed: 20 }).start();
  };
  const { panHandlers } = PanResponder.create({
    onMoveShouldSetPanResponder: (_event, { dx, dy }) =>
      isEnabled &&
      Math.abs(dx) > SMALLEST_MOVE &&
      Math.abs(dx) > Math.abs(dy) * 1.5 &&
      (dx < 0 ? widths.end > 0 || rest > 0 : widths.start > 0 || rest < 0),
    onPanResponderGrant: () => setState({ isMoving: true }),
    onPanResponderMove(_event, { dx }) {
      const least = rest > 0 ? 0 : -widths.end;
      const most = rest < 0 ? 0 : widths.start;
      offset.setValue(Math.min(most, Math.max(least, rest + dx)));
    },
    onPanResponderTerminationRequest: () => false,
    onPanResponderTerminate: () => settle(rest),
    onPanResponderRelease(_event, { dx }) {
      const width = rest > 0 || (rest === 0 && dx > 0) ? widths.start : widths.end;
      if (Math.abs(dx) <= width * OPENING_SHARE) settle(rest);
      else if (rest === 0) settle(dx < 0 ? -widths.end : widths.start);
      else settle(rest * dx < 0 ? 0 : rest);
    },
  });
  return {
    panHandlers,
    openStart: () => settle(widths.start),
    openEnd: () => settle(-widths.end),
    close() {
      if (rest !== 0) settle(0);
    },
    setOptions(newWidths: Widths, newIsEnabled: boolean) {
      widths = newWidths;
      isEnabled = newIsEnabled;
    },
  };
}

const noActions: readonly SwipeAction[] = [];

/** A list row that reveals actions when swiped or focused by keyboard. */
export function SwipeableRow({
  name,
  actions,
  startActions = noActions,
  actionWidth,
  isEnabled = true,
  isInSideScroller = false,
  closesOnPress = false,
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
  const start = startActions.length * actionWidth;
  const end = actions.length * actionWidth;
  useEffect(() => swipe.setOptions({ start, end }, isEnabled), [swipe, start, end, isEnabled]);
  useEffect(() => {
    if (isOpen) onOpen?.();
    // Not when only the callback changes.
    // oxlint-disable-next-line react/exhaustive-deps
  }, [isOpen]);
  // Close the row when the screen loses the focus, so that it is closed when the member comes back.
  useFocusEffect(useCallback(() => swipe.close, [swipe]));

  if (!isEnabled) return <View style={style}>{children}</View>;
  return (
    <View
      {...swipe.panHandlers}
      // A drag ends with one.
      {...keepClicks}
      style={[styles.row, !isInSideScroller && styles.ownSwipes, style]}
    >
      <Animated.View
        pointerEvents={isMoving ? 'none' : 'auto'}
        style={[styles.content, { transform: [{ translateX: offset }] }]}
      >
        <RowActions
          actions={[...startActions, ...actions].map(({ title, onPress }) => ({
            title,
            perform: () => onPress(swipe.close),
          }))}
        >
          {children}
        </RowActions>
        {isOpen && closesOnPress ? (
          <Pressable testID="open-row-cover" tabIndex={-1} onPress={swipe.close} style={styles.cover} />
        ) : null}
      </Animated.View>
      {start > 0 ? (
        <Actions
          name={name}
          actions={startActions}
          width={actionWidth}
          offset={offset}
          onFocus={swipe.openStart}
          close={swipe.close}
          isAtStart
        />
      ) : null}
      <Actions
        name={name}
        actions={actions}
        width={actionWidth}
        offset={offset}
        onFocus={swipe.openEnd}
        close={swipe.close}
      />
    </View>
  );
}

interface ActionsProps {
  name: string;
  actions: readonly SwipeAction[];
  width: number;
  offset: Animated.Value;
  onFocus: () => void;
  close: () => void;
  isAtStart?: boolean;
}

function Actions({ name, actions, width, offset, onFocus, close, isAtStart = false }: ActionsProps) {
  const styles = useStyles();
  // Hidden while closed, or the actions would show through at rounded corners.
  const opacity = offset.interpolate({
    inputRange: [-1, 0, 1],
    outputRange: isAtStart ? [0, 0, 1] : [1, 0, 0],
    extrapolate: 'clamp',
  });
  return (
    <Animated.View style={[styles.actions, isAtStart ? styles.atStart : styles.atEnd, { opacity }]}>
      {actions.map(({ title, color, onPress, testID }) => (
        <Pressable
          key={title}
          testID={testID}
          accessibilityRole="button"
          accessibilityLabel={`${title}: ${name}`}
          onFocus={(event) => {
            if (isFocusVisible(event)) onFocus();
          }}
          onBlur={close}
          onPress={() => onPress(close)}
          style={({ pressed }) => [
            styles.action,
            { width, backgroundColor: color },
            pressed && styles.pressed,
          ]}
        >
          <SmallFont numberOfLines={2} style={[styles.title, { color: getTextColorOn(color) }]}>
            {title}
          </SmallFont>
        </Pressable>
      ))}
    </Animated.View>
  );
}
