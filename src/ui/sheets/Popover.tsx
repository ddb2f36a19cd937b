import { type ComponentRef, type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import {
  type LayoutRectangle,
  Pressable,
  ScrollView,
  type StyleProp,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { Modal } from '@/platform/Modal';
import { makeStyles } from '../theme/makeStyles';
import { Backdrop } from './Backdrop';
import { useWindowInsets } from './ClearOfBars';

type Props = {
  /** The anchor; a press on it opens the popover. */
  children: ReactNode;
  /** A function gets another one, which closes the popover. */
  content: ReactNode | ((close: () => void) => ReactNode);
  color: string;
  hasPointer?: boolean;
  accessibilityLabel?: string;
  /** The left edge of the box, as far as the window has room; by default it is centred on its anchor. */
  left?: number;
  /** Without `left` and `right`, the box is aligned with its anchor. */
  boxStyle?: StyleProp<ViewStyle>;
  isCenteredAcross?: boolean;
};

const POINTER = 8;
const GAP = 4;
const MARGIN = 16;

const useStyles = makeStyles(() => ({
  box: { position: 'absolute', maxWidth: '92%', borderRadius: 8 },
  content: { alignSelf: 'stretch', flexGrow: 0 },
  contentInside: { alignItems: 'center' },
  pressed: { opacity: 0.6 },
  measuring: { opacity: 0 },
  pointer: {
    position: 'absolute',
    width: 0,
    height: 0,
    borderLeftWidth: POINTER,
    borderRightWidth: POINTER,
    borderLeftColor: 'transparent',
    borderRightColor: 'transparent',
  },
}));

/** A popover, with an arrow unless it has none; a press on its anchor opens it, and the next press anywhere closes it. */
export function Popover({
  children,
  content,
  color,
  boxStyle,
  isCenteredAcross,
  hasPointer = true,
  accessibilityLabel,
  left: wantedLeft,
}: Props) {
  const styles = useStyles();
  const window = useWindowDimensions();
  const insets = useWindowInsets();
  const anchorView = useRef<ComponentRef<typeof View>>(null);
  const [isOpen, setIsOpen] = useState(false);
  const [anchor, setAnchor] = useState<LayoutRectangle>();
  const [box, setBox] = useState<LayoutRectangle>();

  // Measure again after a rotation, which moves the anchor.
  useLayoutEffect(() => {
    if (!isOpen) return;
    anchorView.current?.measureInWindow((x, y, width, height) => setAnchor({ x, y, width, height }));
  }, [isOpen, window.width, window.height]);

  const close = () => {
    setIsOpen(false);
    setAnchor(undefined);
    setBox(undefined);
  };

  const middle = anchor ? anchor.x + anchor.width / 2 : 0;
  const bottom = anchor ? anchor.y + anchor.height : 0;
  const boxHeight = box?.height ?? 0;
  const roomAbove = (anchor?.y ?? 0) - GAP - POINTER - MARGIN - insets.top;
  const roomBelow = window.height - insets.bottom - MARGIN - bottom - GAP - POINTER;
  // What has room on neither side scrolls on the larger one.
  const isBelow = boxHeight <= roomBelow || roomBelow >= roomAbove;
  const top = isBelow ? bottom + GAP + POINTER : (anchor?.y ?? 0) - GAP - POINTER - boxHeight;
  const left = Math.max(
    insets.left + MARGIN,
    Math.min(
      wantedLeft ?? middle - (box?.width ?? 0) / 2,
      window.width - insets.right - (box?.width ?? 0) - MARGIN,
    ),
  );
  // A centred box on a wide screen may be beside its anchor: keep the arrow on the box.
  const pointerLeft = box
    ? Math.max(box.x + POINTER, Math.min(middle - POINTER, box.x + box.width - 3 * POINTER))
    : 0;
  const pointerEdge = isBelow
    ? { top: top - POINTER, borderBottomWidth: POINTER, borderBottomColor: color }
    : { top: top + boxHeight, borderTopWidth: POINTER, borderTopColor: color };

  return (
    <>
      <Pressable
        ref={anchorView}
        accessibilityRole="button"
        accessibilityLabel={accessibilityLabel}
        aria-expanded={isOpen}
        onPress={() => setIsOpen(true)}
        style={({ pressed }) => pressed && styles.pressed}
      >
        <View pointerEvents="none">{children}</View>
      </Pressable>
      {isOpen && anchor ? (
        <Modal transparent visible animationType="none" onRequestClose={close} statusBarTranslucent>
          <Backdrop onPress={close} />
          <View
            role="tooltip"
            tabIndex={0}
            onLayout={(event) => setBox(event.nativeEvent.layout)}
            style={[
              styles.box,
              { backgroundColor: color, top },
              isCenteredAcross ? null : { left },
              boxStyle,
              box ? { maxHeight: isBelow ? roomBelow : roomAbove } : styles.measuring,
            ]}
          >
            <ScrollView style={styles.content} contentContainerStyle={styles.contentInside}>
              {typeof content === 'function' ? content(close) : content}
            </ScrollView>
          </View>
          {box && hasPointer ? <View style={[styles.pointer, pointerEdge, { left: pointerLeft }]} /> : null}
        </Modal>
      ) : null}
    </>
  );
}
