import { type ReactNode, useEffect, useState } from 'react';
import {
  type LayoutChangeEvent,
  PanResponder,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';

interface Place {
  /** From left to right, 0 to 1. */
  x: number;
  /** From top to bottom, 0 to 1. */
  y: number;
}

type Props = {
  onDrag: (place: Place) => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

// Otherwise mobile browsers scroll the page while dragging.
const styles = StyleSheet.create({ area: { touchAction: 'none' } as ViewStyle });

const toFraction = (distance: number, length: number) => Math.min(1, Math.max(0, distance / length));

/** Created once per area, because a drag in progress must survive re-renders. */
function createDrag() {
  let size = { width: 1, height: 1 };
  let start = { x: 0, y: 0 };
  let onDrag: Props['onDrag'] | undefined;
  const report = (dx: number, dy: number) =>
    onDrag?.({ x: toFraction(start.x + dx, size.width), y: toFraction(start.y + dy, size.height) });
  const { panHandlers } = PanResponder.create({
    onStartShouldSetPanResponder: () => true,
    onPanResponderTerminationRequest: () => false,
    onPanResponderGrant: ({ nativeEvent }) => {
      start = { x: nativeEvent.locationX, y: nativeEvent.locationY };
      report(0, 0);
    },
    onPanResponderMove: (_event, { dx, dy }) => report(dx, dy),
  });
  return {
    panHandlers,
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => {
      size = nativeEvent.layout;
    },
    setAction(action: Props['onDrag']) {
      onDrag = action;
    },
  };
}

/** Reports the position of a finger or the mouse within its area. */
export function DragArea({ onDrag, style, children }: Props) {
  const [drag] = useState(createDrag);
  useEffect(() => drag.setAction(onDrag), [drag, onDrag]);
  return (
    <View
      aria-hidden
      pointerEvents="box-only"
      onLayout={drag.onLayout}
      {...drag.panHandlers}
      style={[styles.area, style]}
    >
      {children}
    </View>
  );
}
