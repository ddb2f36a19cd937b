/*
 * Lets content be pinched larger and then dragged, by writing gestures straight into animated
 * values, without rendering again. `held` is the state in which the last gesture ended and
 * `current` the one on screen. Each move is computed from `held`, because finger movement is
 * counted from the start of the gesture; `settle` then makes the result the base for the next one.
 */
import { type ReactNode, useState } from 'react';
import { Animated, type GestureResponderEvent, PanResponder, StyleSheet } from 'react-native';

const LARGEST_SCALE = 10;

const styles = StyleSheet.create({ fill: { flex: 1 } });

/**
 * Returns 0 with fewer than two touches, which the move handler takes to mean that this is no
 * pinch.
 */
export function getFingerDistance({ nativeEvent: { touches } }: GestureResponderEvent): number {
  const [first, second] = touches;
  if (!first || !second) return 0;
  return Math.hypot(first.pageX - second.pageX, first.pageY - second.pageY);
}

/** Pinch to zoom; once zoomed in, one finger pans. */
function createZoom() {
  const scale = new Animated.Value(1);
  const position = new Animated.ValueXY();
  let held = { scale: 1, x: 0, y: 0 };
  let current = held;
  // Stays 0 until two fingers are seen in the current gesture.
  let startDistance = 0;

  const show = (next: typeof held) => {
    current = next;
    scale.setValue(next.scale);
    position.setValue({ x: next.x, y: next.y });
  };
  const settle = () => {
    // A pinch may shrink the content to 0.8 while it lasts, but letting go returns it to full size
    // and to its origin.
    if (current.scale <= 1) show({ scale: 1, x: 0, y: 0 });
    held = current;
    startDistance = 0;
  };

  const { panHandlers } = PanResponder.create({
    onMoveShouldSetPanResponder: (_event, { numberActiveTouches }) =>
      numberActiveTouches === 2 || held.scale > 1,
    // Keeps a parent such as SwipeListener from taking over a gesture halfway.
    onPanResponderTerminationRequest: () => false,
    onPanResponderMove: (event, { dx, dy }) => {
      const distance = getFingerDistance(event);
      if (!distance) {
        // After a pinch, the finger that remains doesn't pan: dx and dy also contain the movement
        // during the pinch, so the content would jump.
        if (held.scale > 1 && !startDistance) show({ ...held, x: held.x + dx, y: held.y + dy });
        return;
      }
      startDistance ||= distance;
      // With a held scale of 2, fingers that move from 100 to 150 apart give 2 * 150 / 100 = 3.
      const newScale = (held.scale * distance) / startDistance;
      show({ ...held, scale: Math.min(Math.max(newScale, 0.8), LARGEST_SCALE) });
    },
    onPanResponderRelease: settle,
    onPanResponderTerminate: settle,
  });
  const transform = [{ translateX: position.x }, { translateY: position.y }, { scale }];
  return { panHandlers, transform };
}

/** Zoomable content. When not zoomed in, it leaves swipes to its parent. */
export function ZoomView({ children }: { children: ReactNode }) {
  // Passed as an initializer, so the gesture state is created once and survives renders.
  const [{ panHandlers, transform }] = useState(createZoom);
  return (
    <Animated.View {...panHandlers} style={[styles.fill, { transform }]}>
      {children}
    </Animated.View>
  );
}
