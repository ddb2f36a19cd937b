import { type ComponentRef, type ReactNode, useEffect, useId, useRef, useState } from 'react';
import {
  Animated,
  Easing,
  type LayoutChangeEvent,
  type StyleProp,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { AboveKeyboard } from '@/platform/AboveKeyboard';
import { isAndroid, isIOS } from '@/platform/device';
import { Modal } from '@/platform/Modal';
import { useLatest } from '@/utils/useLatest';
import { useHeightAboveKeyboard } from '../hooks/useHeightAboveKeyboard';
import { useIsTablet } from '../hooks/useIsTablet';
import { useKeyboardHeight } from '../hooks/useKeyboardHeight';
import { useReturnFocus } from '../hooks/useReturnFocus';
import { makeStyles } from '../theme/makeStyles';
import { movementTime } from '../theme/movementTime';
import { useNativeDriver } from '../theme/nativeDriver';
import { Backdrop } from './Backdrop';
import { ClearOfBars, useWindowInsets } from './ClearOfBars';
import { DialogTitleId } from './dialogTitle';
import { SheetContent, useIsShown } from './SheetContent';
import { SHEET_WIDTH } from './sheetWidth';
import { useGuardedClose } from './useGuardedClose';
import { downwards, PullHandlers, type SwipeDirection, useSheetSwipe } from './useSheetSwipe';

export type ModalWrapperProps = {
  children: ReactNode;
  isVisible: boolean;
  /** Asks the caller to reset `isVisible`. */
  onClose?: () => void;
  /** Whether there are unsaved changes, if they are held above the sheet: its content uses `useUnsaved`. */
  hasChanges?: boolean;
  isDefaultPaddings?: boolean;
  /** Called after the closing animation. */
  onModalHide?: () => void;
  testId?: string;
  isSafeTopInset?: boolean;
  style?: StyleProp<ViewStyle>;
  isAvoidKeyboard?: boolean;
  borderRadius?: number;
  /** Without it, the sheet fits its content. */
  height?: number;
  swipeDirection?: SwipeDirection[];
  barTranslucent?: boolean;
};

const ANDROID_TOP_GAP = 80;
/** The gap gives way to a sheet with less room than this: on a phone that lies on its side. */
const LEAST_HEIGHT = 400;
/** The same while typing. */
const LEAST_HEIGHT_TO_TYPE = 260;
const LEAST_ROOM_BELOW = 24;
const LOWEST_TABLET_FOR_KEYBOARD = 768;

const useStyles = makeStyles(({ colors, isLightTheme, isTablet }) => ({
  backdrop: { backgroundColor: 'rgba(0, 0, 0, 0.45)' },
  frame: { flex: 1, justifyContent: isTablet ? 'center' : 'flex-end' },
  sheet: {
    flexShrink: 1,
    width: isTablet ? 536 : '100%',
    maxWidth: SHEET_WIDTH,
    alignSelf: 'center',
    overflow: 'hidden',
    backgroundColor: isLightTheme ? colors.main.light : colors.materialColorPalette.colorBackground,
    // In the dark theme, the backdrop alone does not set the sheet off from the screen.
    borderWidth: isTablet && !isLightTheme ? 1 : 0,
    borderTopWidth: isLightTheme ? 0 : 1,
    borderColor: colors.dividers.headerDivider,
  },
  // On tablets the sheet is centred; a tall one takes up the space below it before that above.
  roomBelow: { flexShrink: 1000 },
  content: { flexShrink: 1 },
  fixedContent: { flex: 1 },
  paddings: { padding: 18 },
}));

/**
 * A sheet over a dimmed backdrop; the caller controls its visibility. It is hidden while its screen has no focus, and
 * asks before it closes if its content has unsaved changes.
 */
export function ModalWrapper({
  children,
  isVisible: isWanted,
  onClose,
  hasChanges,
  isDefaultPaddings = true,
  onModalHide,
  testId = 'Modal',
  isSafeTopInset = false,
  style,
  isAvoidKeyboard = true,
  borderRadius = 9,
  height,
  swipeDirection = downwards,
  barTranslucent = isAndroid,
}: ModalWrapperProps) {
  const styles = useStyles();
  const isTablet = useIsTablet();
  const isVisible = useIsShown(isWanted);
  const { close, guard } = useGuardedClose(isWanted, isVisible, onClose, hasChanges);
  const insets = useWindowInsets();
  const window = useWindowDimensions();
  const keyboardHeight = useKeyboardHeight();
  const heightAboveKeyboard = useHeightAboveKeyboard();
  const { isMounted, offset, onLayout, hiddenHeight } = useSheetMovement(
    isVisible,
    window.height,
    isWanted ? undefined : onModalHide,
  );
  const swipeHandlers = useSheetSwipe(swipeDirection, close, offset);
  const titleId = useId();
  const content = useRef<ComponentRef<typeof View>>(null);
  useReturnFocus(isMounted);

  if (!isMounted) return null;

  const movesWithKeyboard = isAvoidKeyboard && !(isTablet && window.height < LOWEST_TABLET_FOR_KEYBOARD);
  const spareHeight =
    keyboardHeight > 0 ? heightAboveKeyboard - LEAST_HEIGHT_TO_TYPE : window.height - LEAST_HEIGHT;
  const safeTopGap = isIOS ? insets.top : Math.max(insets.top, Math.min(ANDROID_TOP_GAP, spareHeight));
  const topGap = isSafeTopInset ? safeTopGap : insets.top;
  const bottomGap = movesWithKeyboard ? keyboardHeight : 0;
  const coveredHeight = movesWithKeyboard ? 0 : keyboardHeight;
  // On tablets the sheet ends above the bar, and the keyboard covers it.
  const barBelow = isTablet || keyboardHeight > 0 ? 0 : insets.bottom;

  return (
    <Modal
      transparent
      visible
      aria-labelledby={titleId}
      animationType="none"
      onRequestClose={close}
      statusBarTranslucent={barTranslucent || (isSafeTopInset && !isIOS)}
    >
      {isVisible ? <Backdrop testID="modal-backdrop" onPress={close} style={styles.backdrop} /> : null}
      <View
        pointerEvents="box-none"
        style={[
          styles.frame,
          {
            paddingTop: topGap,
            paddingRight: insets.right,
            paddingBottom: bottomGap,
            paddingLeft: insets.left,
          },
          style,
        ]}
      >
        <Animated.View
          testID={testId}
          // Takes the focus when the sheet opens.
          tabIndex={-1}
          onLayout={onLayout}
          {...swipeHandlers}
          style={[
            styles.sheet,
            {
              height: hiddenHeight ?? (height === undefined ? undefined : height + barBelow),
              paddingBottom: barBelow + coveredHeight,
              borderTopLeftRadius: borderRadius,
              borderTopRightRadius: borderRadius,
              borderBottomLeftRadius: isTablet ? borderRadius : 0,
              borderBottomRightRadius: isTablet ? borderRadius : 0,
              transform: [{ translateY: offset }],
            },
          ]}
        >
          {isVisible ? (
            <View
              ref={content}
              style={[
                height === undefined ? styles.content : styles.fixedContent,
                isDefaultPaddings && styles.paddings,
              ]}
            >
              <AboveKeyboard value={content}>
                <ClearOfBars hasRoomBelow>
                  <DialogTitleId value={titleId}>
                    <PullHandlers value={undefined}>
                      <SheetContent guard={guard}>{children}</SheetContent>
                    </PullHandlers>
                  </DialogTitleId>
                </ClearOfBars>
              </AboveKeyboard>
            </View>
          ) : null}
        </Animated.View>
        {isTablet && bottomGap === 0 ? (
          <View
            pointerEvents="none"
            style={[styles.roomBelow, { flexBasis: topGap, minHeight: LEAST_ROOM_BELOW + insets.bottom }]}
          />
        ) : null}
      </View>
    </Modal>
  );
}

/** Animates the sheet in and out. Its content unmounts at once, so the empty sheet keeps its last height. */
function useSheetMovement(isVisible: boolean, windowHeight: number, onModalHide?: () => void) {
  const [isMounted, setIsMounted] = useState(isVisible);
  const [offset] = useState(() => new Animated.Value(windowHeight));
  const [lastHeight, setLastHeight] = useState<number>();
  const hide = useLatest(onModalHide);
  if (isVisible && !isMounted) setIsMounted(true);

  useEffect(() => {
    if (!isMounted) return;
    const movement = Animated.timing(offset, {
      toValue: isVisible ? 0 : windowHeight,
      duration: movementTime(isVisible ? 260 : 180),
      easing: isVisible ? Easing.out(Easing.cubic) : Easing.in(Easing.quad),
      useNativeDriver,
    });
    movement.start(({ finished }) => {
      if (!finished || isVisible) return;
      setIsMounted(false);
      hide.current?.();
    });
    return () => movement.stop();
  }, [isVisible, isMounted, offset, windowHeight, hide]);

  return {
    isMounted,
    offset,
    hiddenHeight: isVisible ? undefined : lastHeight,
    onLayout: (event: LayoutChangeEvent) => {
      if (isVisible) setLastHeight(event.nativeEvent.layout.height);
    },
  };
}
