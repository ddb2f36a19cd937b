/*
 * Draws a card over a dimmed backdrop and animates it in when it mounts; closing is left to the
 * parent, which unmounts it. The card's position is the sum of two animated values, one for the
 * entrance and one for the pull. The swipe handlers travel through context to the header instead
 * of sitting on the card.
 */
import { type ComponentProps, type ReactNode, useEffect, useRef, useState } from 'react';
import { Animated, Easing, StyleSheet, useWindowDimensions, View } from 'react-native';
import { makeStyles } from '../theme/makeStyles';
import { movementTime } from '../theme/movementTime';
import { useNativeDriver } from '../theme/nativeDriver';
import { Backdrop } from './Backdrop';
import { SHEET_WIDTH } from './sheetWidth';
import { downwards, PullHandlers, useSheetSwipe } from './useSheetSwipe';

/**
 * From this window width on, the card is centred and fades in; at 767 it still rises from the
 * bottom edge.
 */
const TABLET_WIDTH = 768;
/** In milliseconds. The second click of a double click must not close the sheet that the first one opened. */
const DOUBLE_CLICK_TIME = 500;

/** How many sheets are open. */
let openSheets = 0;

/**
 * On wide screens the height is 88% of the window up to 860: 792 in a window 900 high, but 860 in
 * one 1000 high.
 */
const useStyles = makeStyles(({ colors }) => ({
  backdrop: { backgroundColor: 'rgba(0, 0, 0, 0.45)' },
  // Several sheets would turn a wide window black.
  upperBackdrop: { backgroundColor: 'rgba(0, 0, 0, 0.15)' },
  frame: { flex: 1, justifyContent: 'flex-end' },
  tabletFrame: { alignItems: 'center', justifyContent: 'center' },
  card: {
    width: '100%',
    height: '94%',
    overflow: 'hidden',
    backgroundColor: colors.materialColorPalette.colorBackground,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
  },
  tabletCard: { width: SHEET_WIDTH, height: '88%', maxHeight: 860, borderRadius: 16 },
  content: { flex: 1 },
}));

type Props = ComponentProps<typeof View> & {
  children: ReactNode;
  /**
   * Without it, neither the backdrop nor a pull closes the sheet, and the header gets no handlers.
   */
  onClose?: () => void;
};

/** A sheet over a dimmed backdrop: at the bottom on phones, centred on wider screens. Its header pulls it down. */
export function SheetCard({ children, onClose, ...props }: Props) {
  const styles = useStyles();
  const { width, height } = useWindowDimensions();
  const isWide = width >= TABLET_WIDTH;
  // Read once, before the effect below counts this card itself. The first card finds 0 and dims by
  // 0.45, a second one by 0.15: together about 53% black, where twice 0.45 would give about 70%.
  const [isUpper] = useState(() => openSheets > 0);
  // Until the effect sets the time, the difference is minus infinity, so an early press on the
  // backdrop never closes the sheet.
  const openedAt = useRef(Infinity);
  const [progress] = useState(() => new Animated.Value(0));
  const [pulled] = useState(() => new Animated.Value(0));
  const pullHandlers = useSheetSwipe(downwards, onClose, pulled);

  useEffect(() => {
    // Not during rendering, which may take long itself.
    openedAt.current = Date.now();
    Animated.timing(progress, {
      toValue: 1,
      duration: movementTime(240),
      easing: Easing.out(Easing.cubic),
      useNativeDriver,
    }).start();
  }, [progress]);

  // The empty dependency list pairs one increment with one decrement for each mounted card; a
  // repeated run would upset the count for later sheets.
  useEffect(() => {
    openSheets += 1;
    return () => void (openSheets -= 1);
  }, []);

  // On phones the card starts a full window height lower, out of sight: with a height of 800 it is
  // 400 down at half the progress. Wide screens need just 40, as the card also fades in.
  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [isWide ? 40 : height, 0] });

  return (
    <View style={[styles.frame, isWide && styles.tabletFrame]}>
      <Animated.View style={[StyleSheet.absoluteFill, { opacity: progress }]}>
        <Backdrop
          testID="sheet-backdrop"
          onPress={() => {
            // A press 200 ms after opening is ignored, one after 501 ms closes the sheet. Pulling
            // has no such delay here.
            if (Date.now() - openedAt.current > DOUBLE_CLICK_TIME) onClose?.();
          }}
          style={isUpper ? styles.upperBackdrop : styles.backdrop}
        />
      </Animated.View>
      <Animated.View
        style={[
          styles.card,
          isWide && styles.tabletCard,
          { transform: [{ translateY }, { translateY: pulled }], opacity: isWide ? progress : 1 },
        ]}
      >
        <View {...props} style={[styles.content, props.style]}>
          <PullHandlers value={onClose && pullHandlers}>{children}</PullHandlers>
        </View>
      </Animated.View>
    </View>
  );
}
